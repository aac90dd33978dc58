/*
 * Keeps two copies of the filter: the one applied last and a draft that the slider and the radio
 * buttons edit. Applying turns the draft into the applied copy and hands it to `onChange`; closing
 * in another way puts the applied copy back into the draft. The caller therefore hears of a choice
 * only once it is confirmed.
 */
import FilterList from "@mui/icons-material/FilterList";
import { Button, FormControlLabel, FormLabel, IconButton, Radio, RadioGroup, Slider } from "@mui/material";
import Dialog from "draft/molecules/Dialog";
import { useId, useState } from "react";

export interface PeriodFilter {
  /** The last days: 30, 60, 90, 120, 150 or 180. */
  dateFilter: number;
  order: "desc" | "asc";
}

interface Props {
  defaultValue?: Partial<PeriodFilter>;
  onChange?: (value: PeriodFilter) => void;
}

/**
 * With `step={null}` the slider stops only at these marks, so a choice made with it is one of the
 * six values.
 */
const MARKS = [30, 60, 90, 120, 150, 180].map((value) => ({
  value,
  label: value === 180 ? "Tudo" : String(value),
}));

/** A filter button that asks for a period and an order in a window. */
export default function DateFilter({ defaultValue, onChange }: Props) {
  const id = useId();
  const [open, setOpen] = useState(false);
  // Defaults are read on the first render only; a later change of `defaultValue` has no effect. A
  // missing part falls back by itself: `{ dateFilter: 60 }` gives 60 and "desc".
  const [applied, setApplied] = useState<PeriodFilter>({
    dateFilter: defaultValue?.dateFilter || 90,
    order: defaultValue?.order || "desc",
  });
  const [draft, setDraft] = useState(applied);

  // With 60 applied and 90 drafted, closing sets the draft to 60 again, which the next opening
  // shows.
  const handleClose = () => {
    setOpen(false);
    setDraft(applied);
  };
  const handleApply = () => {
    setOpen(false);
    setApplied(draft);
    onChange?.(draft);
  };

  return (
    <>
      <IconButton color="inherit" aria-label="Filtrar" aria-haspopup="true" onClick={() => setOpen(true)}>
        <FilterList />
      </IconButton>
      <Dialog
        open={open}
        onClose={handleClose}
        aria-label="Filtrar"
        fullScreen={false}
        fullWidth
        actions={
          <>
            <Button onClick={handleClose}>Cancelar</Button>
            <Button autoFocus onClick={handleApply}>
              Aplicar filtro
            </Button>
          </>
        }
      >
        <FormLabel id={`${id}days`}>Por periodo (dias): </FormLabel>
        <div style={{ padding: "8px 16px 16px" }}>
          <Slider
            aria-labelledby={`${id}days`}
            min={30}
            max={180}
            step={null}
            marks={MARKS}
            value={draft.dateFilter}
            onChange={(_, dateFilter) => setDraft({ ...draft, dateFilter: dateFilter as number })}
          />
        </div>
        <FormLabel id={`${id}order`}>Ordem: </FormLabel>
        <RadioGroup
          aria-labelledby={`${id}order`}
          value={draft.order}
          onChange={(_, order) => setDraft({ ...draft, order: order as PeriodFilter["order"] })}
        >
          <FormControlLabel value="desc" control={<Radio />} label="Mais novos primeiro" />
          <FormControlLabel value="asc" control={<Radio />} label="Mais antigos primeiro" />
        </RadioGroup>
      </Dialog>
    </>
  );
}
