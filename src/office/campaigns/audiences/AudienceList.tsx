/*
 * Lists the audiences by name in a `CompanyList`, with a button to add one.
 */
import { DataGridColumn } from "@trevon/core";
import { audiencesStore } from "stores";
import { CompanyList } from "../common/CompanyList";

export const AudienceList = () => (
  <CompanyList store={audiencesStore} addLabel="Adicionar Audiência">
    <DataGridColumn title="Descrição" field="name" />
  </CompanyList>
);
