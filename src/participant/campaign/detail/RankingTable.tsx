/*
 * Draws ranking rows in three columns: place with picture, name, and result. The caller supplies
 * the wording and the fallback icon, so the same table serves rankings of stores and of users.
 * Missing rows, rows being refreshed and an empty ranking are three distinct states, told apart by
 * rows and busy together.
 */
import { LinearProgress } from "@mui/material";
import { figure, ResourceLoader } from "@trevon/core";
import { StdPicture } from "draft";
import type { ComponentType, ReactNode } from "react";
import type { RankingRow } from "stores";
import { makeStyles } from "tss-react/mui";
import { DetailTable } from "../DetailTable";
import { Notice } from "../Section";

interface Props {
  /** Drawn in outline until they are there. */
  rows?: RankingRow[];
  /** Others are on their way. */
  busy: boolean;
  /** Who competes. */
  name: string;
  /** What they compete with. */
  score?: string | null;
  /** Stands for those without a picture. */
  Icon: ComponentType<{ className: string }>;
}

/**
 * The root is positioned so that the progress bar, which is absolute, lies on the table's top edge
 * and does not push the rows down when it comes and goes.
 */
const useStyles = makeStyles()((theme) => ({
  root: { position: "relative" },
  busy: { position: "absolute", top: 0, left: 0, right: 0 },
  place: {
    display: "flex",
    alignItems: "center",
    justifyContent: "space-between",
    gap: theme.spacing(1),
    minWidth: 54,
    paddingRight: theme.spacing(1),
    whiteSpace: "nowrap",
    fontVariantNumeric: "tabular-nums",
  },
  icon: { fontSize: 30, color: theme.palette.grey[400] },
  picture: { boxSizing: "border-box", width: 30, height: 30, borderRadius: "50%", objectFit: "cover" },
  own: { fontWeight: 700, color: theme.palette.primary.readable },
  ownPicture: { border: `2px solid ${theme.palette.primary.light}` },
}));

/** The places of a ranking; the participant's own stands out. */
export function RankingTable({ rows, busy, name, score, Icon }: Props) {
  const { classes, cx } = useStyles();
  // Wraps a cell's drawing function in another that adds the emphasis for a highlighted row and
  // returns the plain content otherwise. Each column goes through it, so the participant's row is
  // emphasised across its whole width.
  const own = (draw: (row: RankingRow) => ReactNode) => (row: RankingRow) =>
    row.highlight ? <span className={classes.own}>{draw(row)}</span> : draw(row);
  // The bar needs rows as well as busy: during a first load the table's outline of five rows
  // already shows the waiting, while on a reload the old rows stay visible under the bar. An empty
  // list, unlike a missing one, gets the notice below the headings. A row without a result shows
  // 0.
  return (
    <div className={classes.root}>
      {rows && busy && <LinearProgress className={classes.busy} />}
      <DetailTable
        rows={rows}
        expected={5}
        isHighlighted={({ highlight }) => !!highlight}
        columns={[
          {
            title: "Rank",
            kind: "picture",
            value: own(({ position, picture, highlight }) => (
              <span className={classes.place}>
                {position}
                {picture ? (
                  <StdPicture
                    src={ResourceLoader.load(picture)}
                    loading="lazy"
                    className={cx(classes.picture, !!highlight && classes.ownPicture)}
                  />
                ) : (
                  <Icon className={cx(classes.icon, !!highlight && classes.own)} />
                )}
              </span>
            )),
          },
          { title: name, value: own(({ label }) => label) },
          { title: score ?? "", kind: "figure", value: own(({ result }) => figure(result ?? 0)) },
        ]}
      />
      {rows?.length === 0 && <Notice>Não há participantes no ranking.</Notice>}
    </div>
  );
}
