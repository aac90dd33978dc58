import { DataGridColumn } from "@trevon/core";
import { CompanyOnly, Span } from "components";
import { reportInvitesStore } from "stores";
import { Report } from "../frame/Report";

/** Who was invited to the programme, and whether they have registered. */
export const InvitedUsersReport = () => (
  <CompanyOnly>
    {(companyId) => (
      <Span>
        <Report
          store={reportInvitesStore}
          filter={{ companyId }}
          searchableFields={["name", "cpf", "sellerKey", "store", "email"]}
        >
          <DataGridColumn title="Id" field="id" width={90} />
          <DataGridColumn title="Nome" field="name" />
          <DataGridColumn title="CPF" field="cpf" />
          <DataGridColumn title="Cargo" field="roleDetail" />
          <DataGridColumn title="Código" field="sellerKey" />
          <DataGridColumn title="Email" field="email" />
          <DataGridColumn title="Telefone" field="mobile" />
          <DataGridColumn title="CNPJ" field="cnpj" />
          <DataGridColumn title="Local" field="store" />
          <DataGridColumn title="Status" field="status" />
          <DataGridColumn title="Data do Convite" field="inviteDate" formatter="dateTime" />
          <DataGridColumn title="Data de Cadastro" field="registerDate" formatter="dateTime" />
        </Report>
      </Span>
    )}
  </CompanyOnly>
);
