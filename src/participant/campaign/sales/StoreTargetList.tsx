/*
 * Draws one row per store with its status icon, name, target and sales. The rows pass through
 * useScrolledPart first, so only the part it returns is drawn, followed by its end element below
 * the list.
 */
import { Skeleton } from "@mui/material";
import { figure } from "@trevon/core";
import { StatusIcon } from "draft";
import type { Status } from "draft/icons/StatusIcon";
import { useScrolledPart } from "shared/hooks/useScrolledPart";
import { AGENCY_STATUS, type CampaignStoreRow } from "stores";
import { makeStyles } from "tss-react/mui";

interface Props {
  data: CampaignStoreRow[];
  busy: boolean;
}

const useStyles = makeStyles()((theme) => ({
  root: { margin: 0, padding: 0, listStyle: "none" },
  row: {
    display: "flex",
    alignItems: "center",
    gap: theme.spacing(1.5),
    minHeight: 64,
    padding: theme.spacing(1, 1.5),
    fontSize: 14,
    "& + &": { borderTop: `1px solid ${theme.palette.grey[300]}` },
    "& small": { fontSize: 12, color: theme.palette.text.secondary },
  },
  store: { flex: 1, minWidth: 0, overflowWrap: "break-word", "& small": { display: "block" } },
  figures: { display: "grid", textAlign: "right", fontVariantNumeric: "tabular-nums" },
}));

/**
 * A neutral or pending status goes before the invalid flag: a pending store with invalid 1 still
 * shows as pending.
 */
function statusOf({ status, invalid }: CampaignStoreRow): Status {
  if (status?.id === AGENCY_STATUS.neutral) return "neutral";
  if (status?.id === AGENCY_STATUS.pending) return "pending";
  // Reached with another status or none at all. An invalid of 0, null or undefined counts as
  // verified.
  return invalid ? "invalid" : "verified";
}

/** How far each agency is. */
export function StoreTargetList({ data, busy }: Props) {
  const { classes } = useStyles();
  // Stands above the early return because React needs the same hooks in the same order on every
  // render.
  const [part, end] = useScrolledPart(data, 100);
  // Only an empty list gives way to the skeleton: rows already there stay visible during a reload,
  // and an empty list that is not busy is drawn without rows.
  if (busy && data.length === 0) return <Skeleton variant="rectangular" height={192} />;
  return (
    <>
      <ul className={classes.root}>
        {part.map((store, i) => (
          <li key={i} className={classes.row}>
            <StatusIcon status={statusOf(store)} />
            <div className={classes.store}>
              {store.name}
              <small>{store.status?.description}</small>
            </div>
            <small className={classes.figures}>
              <span>
                Meta: <strong>{figure(store.target)}</strong>
              </span>
              <span>
                Vendas: <strong>{figure(store.sales)}</strong>
              </span>
              <strong>{store.grupo}</strong>
            </small>
          </li>
        ))}
      </ul>
      {end}
    </>
  );
}
