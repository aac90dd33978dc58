import { Paper, Typography } from "@mui/material";
import { columns, columnWidth, GAP } from "components/columns";
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

interface Columns {
  xs: number;
  sm: number;
  md?: number;
  lg?: number;
  xl?: number;
}

interface Props extends Partial<Columns> {
  title?: ReactNode;
  subtitle?: ReactNode;
  /** Stands at the right of the title. */
  rightTitle?: ReactNode;
  /** Stands at the left of the children: a picture. */
  aside?: ReactNode;
  /** Follows the children. */
  extra?: ReactNode;
  /** Fills the height of its row. */
  span?: boolean;
  /** One of many small cards below a heading: a lesser title, with its buttons always beside it. */
  compact?: boolean;
  /** False draws no surface of its own. */
  paper?: boolean;
  padding?: boolean;
  children?: ReactNode;
}

const useStyles = makeStyles<Columns>()((theme, { xs, sm, md, lg, xl }) => ({
  // Twice, to win over the full width that `columns` gives.
  root: {
    "&&": {
      width: columnWidth(xs),
      [theme.breakpoints.up("sm")]: { width: columnWidth(sm) },
      ...(md && { [theme.breakpoints.up("md")]: { width: columnWidth(md) } }),
      ...(lg && { [theme.breakpoints.up("lg")]: { width: columnWidth(lg) } }),
      ...(xl && { [theme.breakpoints.up("xl")]: { width: columnWidth(xl) } }),
    },
  },
  span: { flexGrow: 1, "& > *": { height: "100%" } },
  compact: {
    "& > *": { height: "100%" },
    "& > * > header": { gap: 0, marginRight: -8 },
  },
  padding: { padding: 20 },
  clear: { backgroundColor: "transparent" },
  header: { display: "flex", flexWrap: "wrap", alignItems: "center", gap: GAP, "& + *": { marginTop: GAP } },
  titles: { flex: "1 1 120px", minWidth: 0 },
  // A button is higher than a title. The header does not grow with it, so that the titles of a row align.
  right: {
    display: "flex",
    alignItems: "center",
    margin: "-11px 0 -11px auto",
    "& .MuiButton-root": { minHeight: 36, paddingBlock: 4 },
  },
  body: { ...columns, "&:empty": { display: "none" } },
  beside: {
    display: "grid",
    gap: GAP,
    [theme.breakpoints.up("md")]: { gridTemplateColumns: "1fr 2fr" },
    "& > *": { minWidth: 0 },
  },
  extra: { marginTop: GAP },
}));

/** A card of an office form or detail page. */
export default function FormSection({
  title,
  subtitle,
  rightTitle,
  aside,
  extra,
  span,
  compact,
  paper = true,
  padding = true,
  xs = 12,
  sm = 12,
  md,
  lg,
  xl,
  children,
}: Props) {
  const { classes, cx } = useStyles({ xs, sm, md, lg, xl });
  const body = children && <div className={classes.body}>{children}</div>;
  return (
    <section className={cx(classes.root, span && classes.span, compact && classes.compact)}>
      <Paper className={cx(padding && classes.padding, !paper && classes.clear)}>
        {(title || subtitle || rightTitle) && (
          <header className={classes.header}>
            <div className={classes.titles}>
              {title && (
                <Typography variant={compact ? "subtitle1" : "h6"} component={compact ? "h4" : "h2"}>
                  {title}
                </Typography>
              )}
              {subtitle && (
                <Typography variant="body2" component="div" color="textSecondary">
                  {subtitle}
                </Typography>
              )}
            </div>
            {rightTitle && <div className={classes.right}>{rightTitle}</div>}
          </header>
        )}
        {aside ? (
          <div className={classes.beside}>
            <div>{aside}</div>
            {body}
          </div>
        ) : (
          body
        )}
        {extra && (
          <Typography component="div" className={classes.extra}>
            {extra}
          </Typography>
        )}
      </Paper>
    </section>
  );
}
