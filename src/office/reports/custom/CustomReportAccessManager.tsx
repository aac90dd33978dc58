/*
 * Lists the custom reports for a master administrator and opens the dialog that manages the
 * readers of one. The row's button stores a plain copy of the report in the state, and that copy
 * is what mounts the dialog.
 */
import EditIcon from "@mui/icons-material/EditOutlined";
import { DataGridColumn, DataGridFetch, type Model, RowButton } from "@trevon/core";
import { Span } from "components";
import { EmptyMessage } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { isMaster } from "shared/roles";
import { managerReportStore, type ReportView } from "stores";
import { NO_PERMISSION } from "../frame/Report";
import { ViewAccessDialog } from "./ViewAccessDialog";

/** Every custom report, each with the way to its readers. */
export const CustomReportAccessManager = observer(function CustomReportAccessManager() {
  // Null means that no dialog is mounted. Closing unmounts it, so the next report starts with
  // fresh dialog state instead of what was remembered for the last one.
  const [opened, setOpened] = useState<ReportView | null>(null);
  // The check stands here and not only at the button that leads here, so it also holds when the
  // address is entered directly. Returning before the grid means that its list is not requested.
  if (!isMaster()) return <EmptyMessage content={<b>{NO_PERMISSION}</b>} />;
  return (
    <Span>
      <DataGridFetch store={managerReportStore} searchableFields={["name", "viewName"]}>
        <DataGridColumn
          title="Editar"
          field="viewName"
          width={80}
          noExport
          render={(_, __, row: Model<ReportView>) => (
            <RowButton
              label="Detalhes"
              icon={EditIcon}
              busy={row.busy()}
              onClick={() => setOpened(row.toJS())}
            />
          )}
        />
        <DataGridColumn title="Nome" field="name" />
        <DataGridColumn title="Descrição" field="description" />
        <DataGridColumn title="View" field="viewName" />
      </DataGridFetch>
      {opened && <ViewAccessDialog listed={opened} onClose={() => setOpened(null)} />}
    </Span>
  );
});
