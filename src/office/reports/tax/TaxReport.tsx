/*
 * Lists the gross, withheld and paid amounts of participants over a range of dates, for the
 * current vendor's company. The range comes from a hook that also supplies the picker for the
 * title bar, so a new choice flows into the filter. Columns on contract, role and date of payment
 * are visible only to the one company that keeps contracts.
 */
import { DataGridColumn } from "@trevon/core";
import { Span, VendorOnly } from "components";
import { CONTRACTS_COMPANY } from "shared/companies";
import { taxReportStore } from "stores";
import { Report } from "../frame/Report";
import { useDateRange } from "../frame/useDateRange";

/** "000123-45" is contract 123; what is no number stays as it is written. */
function contractNumber(code: string | number | null) {
  // Splits at a dash only if something follows it, and keeps the first piece: "AB12-3" gives
  // "AB12", while "77-" stays whole. Null becomes an empty text.
  const [contract = ""] = String(code ?? "").split(/-(?=.)/);
  // The empty text is caught first, since Number("") is 0 and would show a contract 0. "0077"
  // becomes 77, but a number too large to be exact stays text, as converting it could change its
  // digits.
  return contract && Number.isSafeInteger(Number(contract)) ? Number(contract) : contract;
}

/** What was paid to participants, and what was withheld from it. */
export function TaxReport() {
  const { start, end, picker } = useDateRange();
  return (
    <VendorOnly>
      {({ companyId }) => (
        <Span>
          <Report
            title="Relatório Tributário"
            store={taxReportStore}
            filter={{ companyId, startDate: start, endDate: end }}
            searchableFields={["cpf", "name", "pis"]}
            titleBar={picker}
          >
            <DataGridColumn
              title="Contrato"
              field="contrato"
              formatter={contractNumber}
              visible={companyId === CONTRACTS_COMPANY}
            />
            <DataGridColumn title="Nome" field="name" />
            <DataGridColumn title="CPF" field="cpf" formatter="cpf" />
            <DataGridColumn title="Cargo" field="roleDetail" visible={companyId === CONTRACTS_COMPANY} />
            <DataGridColumn title="Data de Nascimento " field="birthdate" formatter="day" />
            <DataGridColumn title="PIS" field="pis" />
            <DataGridColumn title="Valor bruto" field="grossAmount" numeric />
            <DataGridColumn title="Valor retido" field="retainedAmount" numeric />
            <DataGridColumn title="Valor pago" field="netAmount" numeric />
            <DataGridColumn
              title="Data do pagamento"
              field="transactionDate"
              formatter="date"
              visible={companyId === CONTRACTS_COMPANY}
            />
          </Report>
        </Span>
      )}
    </VendorOnly>
  );
}
