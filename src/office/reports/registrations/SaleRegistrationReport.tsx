/*
 * Lists the sales registered in a month for the current company, with the photo shown in the grid
 * and a link to it in the export. CompanyOnly gives the company and the navigator the month, and
 * the two make up the filter of the store. The export formula finds the photo by the letter of its
 * column, which ties it to the order of the columns below.
 */
import { DataGridColumn, twoDecimals } from "@trevon/core";
import { CompanyOnly, Span } from "components";
import { PeriodNavigator } from "draft";
import { usePeriod } from "shared/period/Period";
import { searchReportStore } from "stores";
import { PhotoColumn } from "../frame/columns";
import { Report } from "../frame/Report";

/** V is the place of "Foto" in the workbook: a column more or less before it breaks the link. */
const PHOTO_LINK = 'IF(V$i<>"",HYPERLINK(V$i,"Visualizar foto"),"")';

/** The sales that were registered in a month, with their photos. */
export function SaleRegistrationReport() {
  // The navigator starts at January 2020. The label of the period is sent as currentDate, so its
  // format is part of the request and not only text for the screen.
  const period = usePeriod({ min: "2020-01" });
  // Counted from "Pontos" as A, "Valor da parcela" is the 21st column, U, and "Foto" the 22nd, V.
  // "Abrir foto" exists only in the export and reads the same field; it stands after "Foto" and so
  // does not move it, and the same holds for any column added at the end. Where the photo cell is
  // empty, the formula gives an empty text instead of a dead link.
  return (
    <CompanyOnly>
      {(companyId) => (
        <Span>
          <Report
            store={searchReportStore}
            filter={{ companyId, currentDate: period.label }}
            titleBar={<PeriodNavigator period={period} showPicker />}
          >
            <DataGridColumn title="Pontos" field="reward" numeric />
            <DataGridColumn title="Coletor" field="userName" />
            <DataGridColumn title="CPF" field="cpf" />
            <DataGridColumn title="Email" field="email" />
            <DataGridColumn title="Regional" field="regional" />
            <DataGridColumn title="Rede" field="merchantName" />
            <DataGridColumn title="Nome PDV" field="storeName" />
            <DataGridColumn title="CNPJ" field="cnpj" />
            <DataGridColumn title="UF" field="initials" />
            <DataGridColumn title="Data Registro" field="createdDate" />
            <DataGridColumn title="Data Validação" field="validationDate" />
            <DataGridColumn title="ID Registro" field="id" />
            <DataGridColumn title="Registro de venda" field="input" />
            <DataGridColumn title="Campanha" field="campaignName" width={250} />
            <DataGridColumn title="Produto" field="productName" width={350} />
            <DataGridColumn title="Produto em exposição" field="hasProduct" />
            <DataGridColumn title="Valor à vista" field="cashValue" numeric formatter={twoDecimals} />
            <DataGridColumn title="Número de parcelas" field="countInvoices" numeric />
            <DataGridColumn title="Código Filho" field="childrenCode" />
            <DataGridColumn title="Código Pai" field="dadCode" />
            <DataGridColumn title="Valor da parcela" field="invoicesValue" numeric formatter={twoDecimals} />
            <PhotoColumn title="Foto" field="picture" />
            <DataGridColumn title="Abrir foto" field="picture" onlyExport formula={PHOTO_LINK} />
          </Report>
        </Span>
      )}
    </CompanyOnly>
  );
}
