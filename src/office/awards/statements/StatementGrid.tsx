/*
 * Holds the grid that the statements share: the common columns, the search, the month navigator
 * and the name of the export. The caller brings the store, the period and, as children, its own
 * columns, which land between the user code and the pinned amounts. `VendorOnly` hands over the
 * company id, and both forms of the filter carry it.
 */
import { DataGridColumn, DataGridFetch, type Id } from "@trevon/core";
import { VendorOnly } from "components";
import { PeriodNavigator } from "draft";
import type { ReactNode } from "react";
import type { Period } from "shared/period/Period";
import type { ReportRowsCollection } from "stores";

/** The backend keeps no movements before this month. */
export const FIRST_MONTH = "2019-01";

interface Props {
  store: ReportRowsCollection;
  period: Period;
  /** All movements of this user, in place of those of the month. */
  userId?: Id;
  controlBar?: ReactNode;
  /** The columns that say what a movement was for. */
  children: ReactNode;
}

/**
 * With a `userId` the filter names the user and the company but no month, so the navigator is left
 * out: moving it would not change the rows. Without one, year and month of `period` make up the
 * filter. The test is for a truthy value, so an id of 0 or an empty one counts as no user.
 */
export function StatementGrid({ store, period, userId, controlBar, children }: Props) {
  return (
    <VendorOnly message="Solicite permissão">
      {({ companyId }) => (
        <DataGridFetch
          store={store}
          filter={userId ? { userId, companyId } : { year: period.year, month: period.month, companyId }}
          searchableFields={["all"]}
          titleBar={!userId && <PeriodNavigator period={period} />}
          controlBar={controlBar}
          exportFile={(name) => name.replace("reports-controller", `${period.year}-${period.month}`)}
        >
          <DataGridColumn title="ID" field="id" width={80} />
          <DataGridColumn title="Lote" field="validationBatch" />
          <DataGridColumn title="Origem" field="fromAccount" />
          <DataGridColumn title="Destino" field="toAccount" />
          <DataGridColumn title="CPF" field="cpf" formatter="cpf" />
          <DataGridColumn title="Código usuário" field="username" />
          {children}
          <DataGridColumn title="Valor" field="value" formatter="currency" pinned="right" />
          <DataGridColumn title="Balanço" field="balance" formatter="currency" pinned="right" />
          <DataGridColumn title="Data" field="transactionDate" formatter="dateTime" pinned="right" />
        </DataGridFetch>
      )}
    </VendorOnly>
  );
}
