/*
 * Draws one widget of a campaign according to its type: a table, a progress bar or a checkbox.
 * useElementData asks the store for the row of the logged user and answers with undefined, null or
 * data, which the component turns into a loading bar, a message or the widget. Content draws
 * single figures, and Table also takes lists. Titles, columns and suffixes come from the element,
 * whereas the figures come from the row or, without one, from the element as well.
 */
import CheckBox from "@mui/icons-material/CheckBox";
import CheckBoxOutlineBlank from "@mui/icons-material/CheckBoxOutlineBlank";
import { LinearProgress } from "@mui/material";
import { figure, UserStore } from "@trevon/core";
import Unit from "draft/atoms/Unit";
import WalletIcon from "draft/atoms/WalletIcon";
import SaleTarget from "draft/molecules/SaleTarget";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { written } from "shared/format/written";
import { type CampaignElement, type CampaignElementData, campaignElementDataStore } from "stores";
import { makeStyles } from "tss-react/mui";
import { ProgressRow } from "../Campaign/ProgressRow";

interface Props {
  element: CampaignElement;
  /** On a card: without title, description and frame. */
  dense?: boolean;
}

/**
 * Can be a list of rows or one object of figures; Array.isArray tells them apart below.
 */
type Data = CampaignElementData["data"];

/**
 * Milliseconds after which a widget still without data counts as having none.
 */
const PATIENCE = 5000;

const useStyles = makeStyles()((theme) => ({
  root: {
    display: "flex",
    flexDirection: "column",
    gap: theme.spacing(1),
    padding: theme.spacing(2),
    border: `1px solid ${theme.palette.grey[300]}`,
    borderRadius: theme.shape.borderRadius,
    background: theme.palette.background.paper,
    fontSize: 14,
  },
  dense: { padding: 0, border: 0 },
  loading: { height: 18, margin: theme.spacing(1.375, 0), borderRadius: 9 },
  check: { alignSelf: "flex-end", fontSize: 32 },
  scroll: { overflowX: "auto" },
  table: {
    width: "100%",
    borderCollapse: "collapse",
    fontSize: 12,
    textAlign: "center",
    "& th, & td": { padding: theme.spacing(0.75, 0.5) },
    "& tbody tr + tr": { borderTop: `1px solid ${theme.palette.grey[300]}` },
  },
}));

/** A widget that the office added to a campaign, with the figures of the logged participant. */
export default observer(function CampaignElementTarget({ element, dense }: Props) {
  const { classes, cx } = useStyles();
  const data = useElementData(element);
  // The table is tested first, so it is drawn even while its data loads and does not show the
  // message for a missing target.
  return (
    <div className={cx(classes.root, dense && classes.dense)}>
      {!dense && element.data?.title && <b>{element.data.title}</b>}
      {!dense && element.data?.description && <div>{element.data.description}</div>}
      {element.type === "TABLE" ? (
        <Table element={element} data={data || null} />
      ) : data ? (
        <Content element={element} data={data} />
      ) : data === undefined ? (
        <LinearProgress className={classes.loading} aria-label="Carregando..." />
      ) : (
        "Meta não encontrada"
      )}
    </div>
  );
});

/** Undefined while it loads, null when there is none. */
function useElementData(element: CampaignElement): Data | undefined {
  const [data, setData] = useState<Data>();
  useEffect(() => {
    // Replaces only undefined, so data that came in time stays. The request is not cancelled: a
    // row that arrives after 6 seconds still takes the place of the message.
    const timer = setTimeout(() => setData((loaded) => loaded ?? null), PATIENCE);
    // A user without a row gets the figures of the element itself. A failed request sets nothing,
    // and the loading bar stays until the timer ends it.
    campaignElementDataStore
      .scope()
      .where({ userId: UserStore.logged?.id, campaignElementId: element.id })
      .rows()
      .then(
        ([row]) => setData(row?.data ?? element.data),
        () => {}, // the timer tells
      );
    // Stops a timer that belongs to a previous element or to a widget that is gone.
    return () => clearTimeout(timer);
  }, [element]);
  // A table takes data of any shape. A bar or checkbox needs a single object with a target other
  // than 0: { current: 3, target: 0 } becomes null and reads "Meta não encontrada". Undefined
  // passes through, so loading is not mistaken for missing.
  const isUsable = !data || element.type === "TABLE" || (!Array.isArray(data) && data.target);
  return isUsable ? data : null;
}

function Content({ element, data }: { element: CampaignElement; data: NonNullable<Data> }) {
  const { classes } = useStyles();
  // useElementData already turns lists into null for these types; the test narrows the type so
  // that current and target can be read.
  if (Array.isArray(data)) return null;
  const current = data.current ?? 0;
  const target = data.target ?? 0;
  switch (element.type) {
    case "PROGRESS_BAR":
    // There is no participation here whose ranges could be resolved: the figures of the element stand for them.
    case "RANGE_PROGRESS_BAR":
      // The suffix, the indicator text and the thresholds are settings of the element, so they are
      // not looked for in the row of the user.
      return (
        <ProgressRow
          figures={
            <>
              {figure(current)}/{figure(target)}
              <Unit>{element.data?.sufix}</Unit>
            </>
          }
        >
          <SaleTarget
            {...{ current, target }}
            rounded
            hideTargetLabel
            sufix={["", element.data?.sufix ?? ""]}
            indicatorText={element.data?.indicatorText}
            handcap={element.data?.handcap}
          />
        </ProgressRow>
      );
    case "CHECKBOX":
      // The tick compares with 1, not with the target: a current of 1 is ticked and 0 is not.
      return current >= 1 ? (
        <CheckBox color="primary" titleAccess="Meta atingida" className={classes.check} />
      ) : (
        <CheckBoxOutlineBlank color="disabled" titleAccess="Meta não atingida" className={classes.check} />
      );
    // Any other type leaves the frame with its title and description but no figures.
    default:
      return null;
  }
}

const Table = observer(function Table({ element, data }: { element: CampaignElement; data: Data }) {
  const { classes } = useStyles();
  const columns = element.data?.columns ?? [];
  // A list gives one row per entry, with cells in the order of the entry's own keys, which must
  // therefore match the columns. A single object is read by the field of each column and gives one
  // row; null gives one row of undefined cells.
  const rows = Array.isArray(data) ? data.map(Object.values) : [columns.map(({ field }) => data?.[field])];
  return (
    <div className={classes.scroll}>
      <table className={classes.table}>
        <thead>
          <tr>
            {columns.map(({ field, label, isWallet }) => (
              <th key={field}>
                {label} {!!isWallet && <WalletIcon size={11} />}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {rows.map((cells, i) => (
            <tr key={i}>
              {cells.map((cell, j) => (
                <td key={j}>{written(cell) || "-"}</td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  );
});
