/*
 * Narrows the stores of a manager by groups of switches and hands what remains to StoreTargetList.
 * The only state is the set of labels switched off; the shown stores and the count beside each
 * switch are worked out from it on every render.
 */
import { Paper } from "@mui/material";
import { Switch } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { CampaignStoreRow } from "stores";
import { makeStyles } from "tss-react/mui";
import { StoreTargetList } from "./StoreTargetList";
import { filterStores, toggleGroups } from "./storeTargets";

interface Props {
  data: CampaignStoreRow[];
  busy: boolean;
}

const useStyles = makeStyles()((theme) => ({
  toggles: {
    display: "grid",
    gridTemplateColumns: "repeat(auto-fill, minmax(155px, 1fr))",
    margin: 0,
    padding: theme.spacing(1, 1.5),
    border: 0,
    borderBottom: `1px solid ${theme.palette.grey[300]}`,
    "& legend": { float: "left", gridColumn: "1 / -1", fontSize: 12, color: theme.palette.text.secondary },
    "& .MuiFormControlLabel-label": { fontSize: 13, fontVariantNumeric: "tabular-nums" },
  },
}));

/** The agencies of a manager, by registration, target and group. */
export const StoreTargetFilter = observer(function StoreTargetFilter({ data, busy }: Props) {
  const { classes } = useStyles();
  // Holds what is off rather than on, so the empty set shows every store. A label stands for its
  // toggle across all groups and must therefore be unique.
  const [off, setOff] = useState<ReadonlySet<string>>(new Set());
  // The counts come from this list too: a switch that is off reads 0, and its hidden stores also
  // leave the counts of the other groups.
  const shown = filterStores(data, off);

  const handleChange = (label: string) => (checked: boolean) => {
    // React compares state by identity, so changing the old set in place would not redraw the
    // list.
    const changed = new Set(off);
    if (checked) changed.delete(label);
    else changed.add(label);
    setOff(changed);
  };
  return (
    <Paper sx={{ overflow: "hidden" }}>
      {toggleGroups.map(({ legend, toggles }) => (
        <fieldset key={legend} className={classes.toggles}>
          <legend>{legend}</legend>
          {toggles.map(({ label, fits }) => (
            <Switch
              key={label}
              size="small"
              checked={!off.has(label)}
              label={`${label} (${shown.filter(fits).length})`}
              onChange={handleChange(label)}
            />
          ))}
        </fieldset>
      ))}
      <StoreTargetList data={shown} busy={busy} />
    </Paper>
  );
});
