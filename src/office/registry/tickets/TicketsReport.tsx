/*
 * Reports the support tickets of the selected vendor month by month, and opens a ticket's subpage
 * when its row is clicked. The period feeds the grid's filter, so a step in the navigator asks for
 * another month. The grid hands its total back through onTotal, and that total decides whether the
 * notice about long reports stands above it.
 */
import { Alert } from "@mui/material";
import { DataGridColumn, DataGridFetch, useRouter } from "@trevon/core";
import { Span, VendorOnly } from "components";
import { PeriodNavigator } from "draft";
import { useState } from "react";
import { usePeriod } from "shared/period/Period";
import { searchTicketsReportStore } from "stores";

/**
 * The notice appears from 1001 records on; exactly 1000 show none. Its text repeats the number, so
 * the two have to change together.
 */
const LONG_REPORT = 1000;
const FIRST_FULL_YEAR = 2020;

/** The support tickets of one month, from the participants of the current vendor. */
export function TicketsReport() {
  const router = useRouter();
  // The lower bound works out as 2019-12, the month before the first full year.
  const period = usePeriod({ min: `${FIRST_FULL_YEAR - 1}-12` });
  // Zero until the grid reports a total, so the notice does not show before that.
  const [total, setTotal] = useState(0);
  // A month chosen in the picker is taken up from January 2020 on. For December 2019 the year is
  // 2019, so the `&&` stops before period.show and the period stays as it was.
  return (
    <VendorOnly message="Nenhum fornecedor selecionado">
      {({ companyId, realm }) => (
        <Span vertical>
          {total > LONG_REPORT && (
            <Alert severity="info" variant="filled" sx={{ flexShrink: 0 }}>
              Relatório com mais de 1000 registros. Para ter acesso completo é necessario fazer o download.
            </Alert>
          )}
          <DataGridFetch
            store={searchTicketsReportStore}
            filter={{ companyId, realm, currentDate: period.label }}
            searchableFields={["all"]}
            rowsPerPage={100}
            disablePerPage
            titleBar={
              <PeriodNavigator
                showPicker
                currentSelection={period.currentDate}
                onBack={period.back}
                onNext={period.next}
                onChange={(month) => month.year() >= FIRST_FULL_YEAR && period.show(month)}
              />
            }
            onTotal={setTotal}
            onItemClick={router.pushSubpage}
          >
            <DataGridColumn title="Ticket" field="id" />
            <DataGridColumn title="Aberto em" field="createdAt" formatter="date" />
            <DataGridColumn title="ID Usuário" field="externalId" />
            <DataGridColumn title="Nome" field="userName" />
            <DataGridColumn title="Login" field="login" />
            <DataGridColumn title="Email" field="email" />
            <DataGridColumn title="Rede" field="merchantName" />
            <DataGridColumn title="ID PDV" field="pdvId" />
            <DataGridColumn title="Nome PDV" field="pdvName" />
            <DataGridColumn title="Tipo do ticket" field="category" />
            <DataGridColumn title="Assunto" field="subject" />
            <DataGridColumn title="Status" field="status" />
            <DataGridColumn title="Encerrado em" field="solvedAt" formatter="date" />
          </DataGridFetch>
        </Span>
      )}
    </VendorOnly>
  );
}
