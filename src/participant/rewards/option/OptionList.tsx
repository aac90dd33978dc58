/*
 * Lists the fixed values of an award as radios, with the price at the end of each row, and adds a
 * last row for an open amount where the award allows one. The choice is held by the caller: option
 * ids travel as text, and OPEN_VALUE stands for the open row.
 */
import { FormControlLabel, Radio, RadioGroup, Typography } from "@mui/material";
import { CurrencyHandler, CustomRealmOptions } from "draft";
import { useId } from "react";
import { pointsName } from "shared/rewards/prices";
import type { AwardOption, AwardRecord } from "stores";
import { makeStyles } from "tss-react/mui";
import { plainNumber } from "../figures";
import { OPEN_VALUE } from "./choice";

/**
 * The last span of a row is the label beside the radio; as a flex box it lets the automatic margin
 * push the price to the far edge.
 */
const useStyles = makeStyles()((theme) => ({
  root: { border: `1px solid ${theme.palette.divider}`, borderRadius: theme.shape.borderRadius },
  row: {
    minHeight: 56,
    margin: 0,
    padding: theme.spacing(0.5, 2, 0.5, 0.5),
    "& + &": { borderTop: `1px solid ${theme.palette.divider}` },
    "& > span:last-of-type": { flex: 1, display: "flex", alignItems: "center", gap: theme.spacing(1) },
  },
  price: { marginLeft: "auto", whiteSpace: "nowrap", fontVariantNumeric: "tabular-nums" },
}));

interface Props {
  award: AwardRecord;
  /**
   * Null while nothing is chosen. Undefined would make the RadioGroup keep a choice of its own.
   */
  selectedOption: string | null;
  onChange: (selectedOption: string) => void;
}

export function OptionList({ award, selectedOption, onChange }: Props) {
  const { classes } = useStyles();
  // Prefix for the ids of the prices. The label and its radio build the same id from it, and both
  // have to change together or the description points nowhere.
  const id = useId();
  // With a description, the radio is named by it and described by the price. Without one, the
  // whole label names the radio, price included, so a reference to the price would only repeat it.
  const radio = (name: string | null, priceId?: string) => (
    <Radio
      slotProps={{
        input: { "aria-label": name || undefined, "aria-describedby": name ? priceId : undefined },
      }}
    />
  );
  // The text falls back from description to value and then to price; a value of 0 is still shown,
  // as only null or undefined passes on. A missing duration becomes NaN, which is not above 0, and
  // draws nothing.
  const label = ({ id: option, description, value, price, duration }: AwardOption) => (
    <>
      <span>
        {description || `R$ ${plainNumber(value ?? price)}`}
        {Number(duration) > 0 && (
          <Typography component="div" variant="caption" color="textSecondary">
            {duration} {duration === 1 ? "dia" : "dias"}
          </Typography>
        )}
      </span>
      <strong id={`${id}${option}`} className={classes.price}>
        <CurrencyHandler value={price} /> {pointsName(price, CustomRealmOptions.walletShortName())}
      </strong>
    </>
  );
  return (
    <RadioGroup
      className={classes.root}
      name="radio-button"
      value={selectedOption}
      onChange={(_, value) => onChange(value)}
    >
      {award.awardOptions?.map((option) => (
        <FormControlLabel
          key={option.id}
          className={classes.row}
          value={String(option.id)}
          control={radio(option.description, `${id}${option.id}`)}
          label={label(option)}
        />
      ))}
      {!!award.allowCustomValue && (
        <FormControlLabel
          className={classes.row}
          value={OPEN_VALUE}
          control={radio("outros")}
          label="Outros valores"
        />
      )}
    </RadioGroup>
  );
}
