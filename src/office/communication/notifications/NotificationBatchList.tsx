/*
 * Lists notification batches, highest id first, with a filter that depends on the vendor. Ordinary
 * vendors get the batches of their own company; the platform gets those too until it picks a
 * source, which then replaces the company filter. The picked source is state of the list, and
 * SourceSelect shows and changes it.
 */
import { MenuItem } from "@mui/material";
import { DataGridColumn, DataGridFetch, useLoad, useRouter } from "@trevon/core";
import { AddButton, Span, VendorOnly } from "components";
import { RetryAlert, Select } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { yesNo } from "shared/format/yesNo";
import { notificationBatchesStore, notificationSourcesStore } from "stores";
import { isPlatform } from "../vendorRules";

/** The batches of the current vendor; the platform may list those of one source, whoever sent them. */
export function NotificationBatchList() {
  const router = useRouter();
  // 0 means no source and is the value of the blank item. The state lives outside VendorOnly and
  // can outlast a change of vendor, which is why the filter asks isPlatform again: source 4 picked
  // by the platform has no effect for an ordinary vendor.
  const [sourceId, setSourceId] = useState(0);
  return (
    <VendorOnly>
      {(vendor) => (
        <Span>
          <DataGridFetch
            store={notificationBatchesStore}
            filter={
              isPlatform(vendor) && sourceId
                ? { notificationSourceId: sourceId }
                : { companyId: vendor.companyId }
            }
            orderBy="id desc"
            searchableFields={["id", "description", "sendAt"]}
            titleBar={isPlatform(vendor) && <SourceSelect value={sourceId} onChange={setSourceId} />}
            controlBar={<AddButton label="Criar Notificação" />}
            onItemClick={router.pushSubpage}
          >
            <DataGridColumn title="Lote" field="id" width={70} visible={isPlatform(vendor)} />
            <DataGridColumn title="Tipo de notificação" field="notificationType.name" />
            <DataGridColumn title="Origem" field="notificationSource.name" />
            <DataGridColumn title="Título" field="notifications[0].title" />
            <DataGridColumn title="Automática" field="notificationSource.automated" formatter={yesNo} />
            <DataGridColumn title="Data Envio" field="sendAt" formatter="dateTime" />
            <DataGridColumn title="Data Expiração" field="expirationDate" formatter="day" />
            <DataGridColumn title="Push" field="push" formatter={yesNo} />
            <DataGridColumn
              title="Qtd. Interação"
              field="interaction"
              formatter={(count) => count || "Não possui"}
            />
          </DataGridFetch>
        </Span>
      )}
    </VendorOnly>
  );
}

/**
 * Picking the blank item hands 0 to the list, which brings back the filter by company. As an
 * observer it renders again when the sources arrive in the store.
 */
const SourceSelect = observer(function SourceSelect(props: {
  value: number;
  onChange: (id: number) => void;
}) {
  const { errorMessage, reload } = useLoad(() => notificationSourcesStore.all(), []);
  // The alert takes the place of the select, as there would be no sources to choose from; a retry
  // that succeeds brings the select back.
  if (errorMessage) return <RetryAlert message={errorMessage} onRetry={reload} />;
  return (
    <Select {...props} label="Origem Notificação" size="small" sx={{ width: 240, my: 1 }}>
      <MenuItem value={0}>&nbsp;</MenuItem>
      {notificationSourcesStore.map((source) => (
        <MenuItem key={source.id} value={source.id}>
          {source.g("name")}
        </MenuItem>
      ))}
    </Select>
  );
});
