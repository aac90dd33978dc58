/*
 * Lists the filters of a saved audience as panels, each with the values that its filter selects.
 * The caller keeps track of which panels are open and hands over `panel`, which is asked with a
 * key made from the filter's id. `FilterValues` loads the values, shows them as a table and, if
 * wanted, exports them with the columns found in the loaded answer.
 */
import Download from "@mui/icons-material/Download";
import Block from "@mui/icons-material/RemoveCircleOutlineOutlined";
import { Stack, Typography } from "@mui/material";
import { saveAs, useLoad } from "@trevon/core";
import { FormHeader, SpanProgress } from "components";
import dayjs from "dayjs";
import { BusyButton, Loaded, useAction } from "draft";
import { useMemo } from "react";
import { type Audience, type AudienceFilter, audiencesStore } from "stores";
import { Panel, type PanelState } from "../common/Panel";
import { ReportKeyValueTable } from "../common/ReportKeyValueTable";

interface Props {
  audienceId: number;
  audienceFilter: AudienceFilter;
  /** Offers the values as a spreadsheet. */
  withExport?: boolean;
}

interface ListProps extends Pick<Props, "withExport"> {
  /**
   * Null or missing gives the same text as an audience without filters.
   */
  audience?: Audience | null;
  /** What `usePanels` gave. */
  panel: (key: string) => PanelState;
}

export const AudienceFilters = ({ audience, panel, withExport }: ListProps) => (
  <Stack spacing={1}>
    <FormHeader small>Filtros:</FormHeader>
    {audience?.audienceFilters?.length ? (
      audience.audienceFilters.map((audienceFilter) => (
        <AudienceFilterPanel
          key={audienceFilter.id}
          {...panel(`filter ${audienceFilter.id}`)}
          {...{ audienceId: audience.id, audienceFilter, withExport }}
        />
      ))
    ) : (
      <Typography color="textSecondary">Esta audiência não tem filtros.</Typography>
    )}
  </Stack>
);

/** A filter of a saved audience and, once it is opened, what it selects. */
function AudienceFilterPanel({ expanded, onChange, ...props }: Props & PanelState) {
  const { negative, filter } = props.audienceFilter;
  // The `!!` matters for a `negative` of 0, which React would otherwise print as text.
  const title = (
    <>
      {!!negative && <Block color="error" fontSize="small" titleAccess="Filtro Negativo" sx={{ mr: 1 }} />}
      {filter?.name}
    </>
  );
  return (
    <Panel title={title} expanded={expanded} onChange={onChange}>
      <FilterValues {...props} />
    </Panel>
  );
}

function FilterValues({ audienceId, audienceFilter: { id }, withExport }: Props) {
  // The id is all that is set on this record. It has to stay the same object between renders,
  // because the load below depends on it and would start again with each new one.
  const audience = useMemo(() => audiencesStore.build({ id: audienceId }), [audienceId]);
  const values = useLoad(() => audience.resolveValues(id), [audience, id]);
  const action = useAction("Filtro", { key: id });
  // The first row stands for all: one with the keys `uf` and `total` gives these two columns.
  // Before the answer arrives, or if it has no rows, the list is empty and the export button stays
  // off.
  const fields = Object.keys(values.answer?.[0] ?? {});
  const handleExportAudience = () =>
    action.run({
      send: () => audience.exportValues(id, fields),
      // The time in the name goes down to the second, so exports made one after another get
      // different names.
      onSuccess: (sheet) => saveAs(`Audience${dayjs().format("YYYYMMDDHHmmss")}.xlsx`, sheet),
    });
  return (
    <>
      {withExport && (
        <BusyButton
          variant="outlined"
          startIcon={<Download />}
          sx={{ width: 1, mb: 2 }}
          busy={action.busy}
          disabled={fields.length === 0}
          onClick={handleExportAudience}
        >
          Baixar Relatório
        </BusyButton>
      )}
      <Loaded load={values} placeholder={<SpanProgress />}>
        {(currentResponse) => <ReportKeyValueTable data={currentResponse} />}
      </Loaded>
      {action.dialogs}
    </>
  );
}
