/*
 * The layout shared by the dialog and its column and filter editors.
 */
import { makeStyles } from "tss-react/mui";

/**
 * The grids use minmax(0, 1fr) because a plain 1fr column does not get narrower than its content,
 * so a long column name could widen the dialog. The minWidth of 0 does the same for flexible
 * items.
 */
export const useStyles = makeStyles()((theme) => ({
  content: {
    display: "grid",
    gridTemplateColumns: "minmax(0, 1fr)",
    alignContent: "start",
    gap: theme.spacing(3),
  },
  section: { display: "grid", gridTemplateColumns: "minmax(0, 1fr)", gap: theme.spacing(1.5) },
  add: { justifySelf: "start" },
  card: {
    display: "flex",
    alignItems: "flex-start",
    gap: theme.spacing(1),
    padding: theme.spacing(2, 1, 1.5, 1.5),
  },
  name: { flex: "0 1 200px" },
  value: {
    flex: 1,
    display: "flex",
    flexWrap: "wrap",
    alignItems: "center",
    gap: theme.spacing(1),
    minWidth: 0,
  },
  entries: {
    flex: 1,
    display: "grid",
    gridTemplateColumns: "minmax(0, 1fr)",
    gap: theme.spacing(1.5),
    minWidth: 0,
  },
  entry: { display: "flex", alignItems: "center", gap: theme.spacing(0.5), "& > *": { minWidth: 36 } },
}));
