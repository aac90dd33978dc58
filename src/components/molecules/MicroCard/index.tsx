/*
 * Shows a figure and its title in a small tile, with optional texts before and after the number.
 * With a `link` the whole tile becomes a link that reacts to the pointer, otherwise it is a plain
 * block; both forms share one content and one set of classes.
 */
import { ButtonBase } from "@mui/material";
import { Link } from "@trevon/core";
import type { ReactNode } from "react";
import { written } from "shared/format/written";
import { makeStyles } from "tss-react/mui";

interface Props {
  title?: ReactNode;
  value?: ReactNode;
  /**
   * Set in smaller type than the figure and, unlike `value`, not passed through `written`; the
   * same goes for `valueSufix`.
   */
  valuePrefix?: ReactNode;
  valueSufix?: ReactNode;
  highlight?: boolean;
  /**
   * Drops only the top and left margins: 10px stay at the right and the bottom, the same gap that
   * two neighbours with 5px each have between them.
   */
  noMargin?: boolean;
  /** The path that the tile opens. */
  link?: string;
  /**
   * Has an effect only together with `link`; a plain tile ignores it.
   */
  tip?: string;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    display: "inline-flex",
    verticalAlign: "top",
    flexDirection: "column",
    alignItems: "center",
    justifyContent: "space-between",
    minWidth: 80,
    minHeight: 80,
    margin: 5,
    padding: theme.spacing(1),
    borderRadius: theme.shape.borderRadius,
    backgroundColor: theme.palette.grey[100],
    fontFamily: theme.typography.fontFamily,
    textAlign: "center",
  },
  highlight: { backgroundColor: theme.palette.primary.custom(0.15) },
  noMargin: { margin: "0 10px 10px 0" },
  link: { color: theme.palette.secondary.main, "&:hover": { backgroundColor: theme.palette.grey[200] } },
  title: { fontSize: 12, lineHeight: 1.2, color: theme.palette.text.primary },
  value: { display: "flex", alignItems: "baseline", gap: 2, fontSize: 12 },
  figure: { fontSize: 20, fontVariantNumeric: "tabular-nums" },
}));

/** A figure in a tile, which may lead to what it counts. */
export default function MicroCard({
  title,
  value,
  valuePrefix,
  valueSufix,
  highlight,
  noMargin,
  link,
  tip,
}: Props) {
  const { classes, cx } = useStyles();
  // The later class wins in `cx`, so `highlight` and `noMargin` must follow `root` to replace its
  // background and margin.
  const className = cx(classes.root, highlight && classes.highlight, noMargin && classes.noMargin);
  const content = (
    <>
      <span className={classes.title}>{title}</span>
      <span className={classes.value}>
        {valuePrefix}
        <b className={classes.figure}>{written(value)}</b>
        {valueSufix}
      </span>
    </>
  );
  if (!link) return <div className={className}>{content}</div>;
  return (
    <ButtonBase component={Link} to={link} title={tip} className={cx(className, classes.link)}>
      {content}
    </ButtonBase>
  );
}
