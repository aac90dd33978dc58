/*
 * Lists the redemptions of managedAwardExchangesStore, lowest id first, and opens the delivery
 * form for the row that is clicked. Its rows are flat, with names such as awardName and userName,
 * so columns and search use those instead of the nested paths of the cone list.
 */
import { DataGridColumn, DataGridFetch, useRouter } from "@trevon/core";
import { managedAwardExchangesStore } from "stores";

export function OtherAwardExchangeList() {
  const router = useRouter();
  return (
    <DataGridFetch
      store={managedAwardExchangesStore}
      orderBy="id asc"
      searchableFields={["awardName", "userName", "awardId", "userEmail", "userMobile"]}
      onItemClick={router.pushSubpage}
    >
      <DataGridColumn title="Id" field="id" width={70} />
      <DataGridColumn title="Input" field="input" />
      <DataGridColumn title="Nome Prêmio" field="awardName" />
      <DataGridColumn title="Valor" field="value" width={90} formatter="figure" />
      <DataGridColumn title="Usuário" field="userName" />
      <DataGridColumn title="Telefone" field="userMobile" />
      <DataGridColumn title="E-mail Usuário" field="userEmail" />
      <DataGridColumn title="Data" field="created" formatter="dateTime" />
    </DataGridFetch>
  );
}
