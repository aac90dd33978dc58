/*
 * Shows when the users of the current vendor last came in, latest access first. VendorOnly hands
 * over the realm and company id, which become the report's filter, so the rows belong to that
 * pair.
 */
import { DataGridColumn } from "@trevon/core";
import { Span, VendorOnly } from "components";
import { accessLogReportStore } from "stores";
import { Report } from "../frame/Report";

/**
 * The searchable fields are a subset of the columns; the id and the two dates are left out of the
 * text search.
 */
export const AccessLogGrid = () => (
  <VendorOnly>
    {({ realm, companyId }) => (
      <Span>
        <Report
          store={accessLogReportStore}
          filter={{ realm, companyId }}
          searchableFields={["userName", "cpf", "storeKey", "storeName", "merchantName"]}
          orderBy="access desc"
        >
          <DataGridColumn title="Id" field="id" />
          <DataGridColumn title="Nome" field="userName" />
          <DataGridColumn title="CPF" field="cpf" formatter="cpf" />
          <DataGridColumn title="ID PDV" field="storeKey" />
          <DataGridColumn title="Nome PDV" field="storeName" />
          <DataGridColumn title="Rede" field="merchantName" />
          <DataGridColumn title="Último Acesso" field="access" formatter="dateTime" />
          <DataGridColumn title="Data de Cadastro" field="created" formatter="date" />
        </Report>
      </Span>
    )}
  </VendorOnly>
);
