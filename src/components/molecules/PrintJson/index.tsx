/*
 * Prints an object as a list and calls itself for each value that is an object or an array, whose
 * indexes then serve as keys. The data must hold no cycles, or the recursion would not end.
 */
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()((theme) => ({
  root: { margin: 0, paddingLeft: 20, overflowWrap: "anywhere" },
  highlight: { color: theme.palette.error.main, fontWeight: 700 },
}));

/** The fields of an object, nested ones included, as a list. */
export default function PrintJson({ json }: { json?: object | null }) {
  const { classes } = useStyles();
  if (!json) return null;
  // Null has the type "object" too, so it is ruled out before the recursion and printed as "-".
  return (
    <ul className={classes.root}>
      {Object.entries(json).map(([key, value]) => (
        <li key={key}>
          {key}:{" "}
          {value !== null && typeof value === "object" ? (
            <PrintJson json={value} />
          ) : (
            <span className={typeof value === "number" && value > 0 ? classes.highlight : undefined}>
              {printed(value)}
            </span>
          )}
        </li>
      ))}
    </ul>
  );
}

/**
 * Only null and undefined become "-": 0 prints as "0", and an empty string prints nothing.
 */
function printed(value: unknown) {
  if (typeof value === "boolean") return value ? "sim" : "não";
  return String(value ?? "-");
}
