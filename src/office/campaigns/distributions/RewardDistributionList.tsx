/*
 * Shows the reward distributions as a company list with a single name column and its own add
 * label.
 */
import { DataGridColumn } from "@trevon/core";
import { rewardDistributionsStore } from "stores";
import { CompanyList } from "../common/CompanyList";

export const RewardDistributionList = () => (
  <CompanyList store={rewardDistributionsStore} addLabel="Adicionar Distribuição">
    <DataGridColumn title="Nome" field="name" />
  </CompanyList>
);
