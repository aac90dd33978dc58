/*
 * Collects the value, the days and the options of a booster for the given product campaigns, and
 * hands them to onConfirm as one object. Nothing is sent from here, so the parent does the saving
 * and steers the frame through the remaining dialog props. The inputs live in local state as the
 * fields deliver them and are turned into the stored form on confirming.
 */
import { Checkbox, FormControlLabel, FormGroup, Tooltip, Typography } from "@mui/material";
import dayjs from "dayjs";
import { DateField, TextField } from "draft";
import { useState } from "react";
import type { NewBooster } from "stores";
import { FieldRow } from "../common/FieldRow";
import { FormDialog, type FormDialogProps } from "../common/FormDialog";

/**
 * Each key must exist in the ticked state, which the checkboxes read and write by it. Declaring
 * the list as const keeps the keys literal, so the compiler rejects one that the state does not
 * have.
 */
const OPTIONS = [
  {
    key: "paysLeaders",
    label: "Pagar Liderança",
    tip: "O valor pago à liderança será proporcional ao valor pago aos vendedores. Ex.: Ao dobrar o valor pago ao vendedor a liderança também receberá o dobro",
  },
  {
    key: "propagates",
    label: "Propagar Booster",
    tip: "Propagar um booster replica esse booster para campanhas que possuem o mesmo produto selecionado",
  },
  {
    key: "onlyOnDay",
    label: "Mostrar somente no dia que começar",
    tip: "Mostra o acelerador somente no dia que inicia",
  },
] as const;

interface Props extends FormDialogProps {
  productCampaignIds: number[];
  onConfirm: (booster: NewBooster) => void;
}

export function BoosterDialog({ productCampaignIds, onConfirm, ...others }: Props) {
  // Worked out on each draw, but only the first value counts, as useState ignores its initial
  // value afterwards. The range thus begins as the single current day.
  const today = dayjs().format("YYYY-MM-DD");
  const [boosterValue, setBoosterValue] = useState<string | null>(null);
  const [days, setDays] = useState<Days>({ start: today, end: today });
  const [ticked, setTicked] = useState({ paysLeaders: false, propagates: false, onlyOnDay: false });
  // Both days count in full: a range from 2024-05-10 to 2024-05-10 runs from 00:00:00 to 23:59:59
  // of that day. The flags go out as 1 or 0, and onlySeller is the reverse of its checkbox, so it
  // is 1 unless paying the leaders is ticked. An empty value stays null, because Number(null)
  // would make it 0.
  const handleConfirm = () =>
    onConfirm({
      productCampaignIds,
      boostStart: `${days.start} 00:00:00`,
      boostEnd: `${days.end} 23:59:59`,
      boosterValue: boosterValue === null ? null : Number(boosterValue),
      onlySeller: ticked.paysLeaders ? 0 : 1,
      boosterPropagation: ticked.propagates ? 1 : 0,
      showOnlyOnDay: ticked.onlyOnDay ? 1 : 0,
    });
  // The parent's props are spread first, so the title, label, disabled state and handler given
  // here win over them. Days are compared as text, which works because YYYY-MM-DD sorts by date:
  // "2024-05-09" comes before "2024-05-10". Equal days are accepted.
  return (
    <FormDialog
      {...others}
      title="Cadastrar acelerador"
      confirmLabel="Criar Booster"
      disabled={!days.start || !days.end || days.end < days.start}
      onConfirm={handleConfirm}
    >
      {productCampaignIds.length === 0 && (
        <Typography color="textSecondary">Marque na lista os produtos que serão acelerados.</Typography>
      )}
      <TextField type="number" label="Valor novo" value={boosterValue} onChange={setBoosterValue} />
      <DateRangePickers {...days} onChange={setDays} />
      <FormGroup sx={{ alignItems: "flex-start" }}>
        {OPTIONS.map(({ key, label, tip }) => (
          <Tooltip key={key} title={tip} placement="right" describeChild disableInteractive>
            <FormControlLabel
              label={label}
              control={
                <Checkbox
                  checked={ticked[key]}
                  onChange={(_, isOn) => setTicked({ ...ticked, [key]: isOn })}
                />
              }
            />
          </Tooltip>
        ))}
      </FormGroup>
    </FormDialog>
  );
}

/**
 * A day is null while its field is empty, and the booster cannot be confirmed then.
 */
interface Days {
  start: string | null;
  end: string | null;
}

/**
 * Reports both days on each change, the new one beside the untouched other, so the caller can
 * replace its state as a whole.
 */
const DateRangePickers = ({ start, end, onChange }: Days & { onChange: (days: Days) => void }) => (
  <FieldRow>
    <DateField
      label="Start Date picker inline"
      value={start}
      onChange={(start) => onChange({ start, end })}
    />
    <DateField label="End Date picker inline" value={end} onChange={(end) => onChange({ start, end })} />
  </FieldRow>
);
