/*
 * Shows the participants of the current vendor with their store, balance and last access, latest
 * access first. VendorOnly supplies the realm and company id; both go into the filter, and the
 * realm also decides which columns are visible. A click on a row leads to a subpage of the current
 * route.
 */
import { DataGridColumn, useRouter } from "@trevon/core";
import { Span, VendorOnly } from "components";
import { accessLogReportStore } from "stores";
import { Report } from "../frame/Report";

/** Who the participants are, where they work and when they last came in. */
export function AccessLogReport() {
  // pushSubpage is handed to the report as a bare function below, so it receives the report's own
  // click arguments and must not depend on being called on the router.
  const router = useRouter();
  // Some columns belong to a single realm: one realm adds the app and the birthday, another the
  // role, the status and the update date. In a realm that is neither, all five stay hidden. The
  // username column may hold a CPF or another code, so unlike in AccessLogGrid it gets no CPF
  // formatter.
  return (
    <VendorOnly>
      {({ realm, companyId }) => (
        <Span>
          <Report
            store={accessLogReportStore}
            filter={{ realm, companyId }}
            searchableFields={["name", "username", "cpf", "storeKey", "storeName", "merchantName", "email"]}
            orderBy="access desc"
            onItemClick={router.pushSubpage}
          >
            <DataGridColumn title="Id" field="id" width={90} />
            <DataGridColumn title="Habilitado" field="enabled" renderer="boolean" width={90} />
            <DataGridColumn title="Nome" field="name" />
            <DataGridColumn title="Aplicativo" field="realm" visible={realm === "brantel"} />
            <DataGridColumn title="CPF ou Código" field="username" />
            <DataGridColumn title="Email" field="email" />
            <DataGridColumn title="Telefone" field="mobile" />
            <DataGridColumn
              title="Data Aniverário"
              field="birthdate"
              formatter="day"
              visible={realm === "brantel"}
            />
            <DataGridColumn title="Saldo" field="currentBalance" numeric />
            <DataGridColumn title="ID PDV" field="storeKey" />
            <DataGridColumn title="Nome PDV" field="storeName" />
            <DataGridColumn title="Regional" field="storeCategoryName" />
            <DataGridColumn title="Endereço PDV" field="storeAddress" />
            <DataGridColumn title="Cidade PDV" field="storeCity" />
            <DataGridColumn title="UF PDV" field="storeUf" />
            <DataGridColumn title="Rede" field="merchantName" />
            <DataGridColumn title="Cargo" field="role" visible={realm === "vek"} />
            <DataGridColumn title="Status" field="status" visible={realm === "vek"} />
            <DataGridColumn
              title="Data de Atualização"
              field="blacklist_update"
              formatter="date"
              visible={realm === "vek"}
            />
            <DataGridColumn title="Último Acesso" field="access" formatter="dateTime" />
            <DataGridColumn title="Data de Cadastro" field="created" formatter="date" />
            <DataGridColumn title="Token APP" field="notificationToken" />
          </Report>
        </Span>
      )}
    </VendorOnly>
  );
}
