/*
 * Shows the begun plan migrations as a searchable table, highest id first. DataGridFetch takes the
 * rows from activationIntegrationsStore, and a column finds its value by the path in its field, so
 * the dotted paths reach into the product nested in a row. A click on a row goes to the router,
 * which opens a subpage that PlanActivationRoutes answers with the detail screen.
 */
import { DataGridColumn, DataGridFetch, useRouter } from "@trevon/core";
import { Span } from "components";
import { activationIntegrationsStore } from "stores";
import { paymentName } from "./paymentName";

/** Every plan migration that was begun. */
export function PlanActivationList() {
  const router = useRouter();
  // Search covers the name and the two CPFs; protocol, e-mail and phone are shown but not
  // searched. A row without an orderCode reads "Não finalizada".
  return (
    <Span>
      <DataGridFetch
        store={activationIntegrationsStore}
        orderBy="id desc"
        searchableFields={["name", "clientCpf", "sellerCpf"]}
        onItemClick={router.pushSubpage}
      >
        <DataGridColumn title="Id" field="id" width={50} />
        <DataGridColumn title="Protocolo" field="orderCode" width={70} replaceBlank="Não finalizada" />
        <DataGridColumn title="Nome" field="name" width={160} />
        <DataGridColumn title="CPF" field="clientCpf" width={80} />
        <DataGridColumn title="Produto" field="itgActivationProduct.name" />
        <DataGridColumn
          title="Pagamento"
          field="itgActivationProduct.paymentType"
          width={70}
          formatter={paymentName}
        />
        <DataGridColumn title="E-mail" field="email" width={100} />
        <DataGridColumn title="Telefone" field="phoneNumber" width={90} />
        <DataGridColumn title="Data de Nascimento" field="birthDate" width={70} formatter="day" />
        <DataGridColumn title="Data de Criação" field="created" width={70} formatter="dateTime" />
        <DataGridColumn title="CPF do Vendedor" field="sellerCpf" width={70} />
        <DataGridColumn title="CNPJ" field="cnpj" width={90} numeric />
        <DataGridColumn title="CEP" field="postalCode" width={70} numeric />
      </DataGridFetch>
    </Span>
  );
}
