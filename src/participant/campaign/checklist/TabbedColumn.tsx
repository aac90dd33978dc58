/*
 * Lays out a scrollable row of tabs above one centred column for the chosen tab's content. The
 * caller keeps the state: value says which tab is chosen, and a press only hands the new index to
 * onChange.
 */
import { Paper, Tab, Tabs } from "@mui/material";
import { type ReactNode, useId } from "react";
import { makeStyles } from "tss-react/mui";

interface Props {
  labels: string[];
  /**
   * Index into labels, counted from 0.
   */
  value: number;
  onChange: (tab: number) => void;
  /** What the chosen tab shows. */
  children: ReactNode;
}

const useStyles = makeStyles()((theme) => ({
  column: {
    flex: 1,
    display: "flex",
    flexDirection: "column",
    boxSizing: "border-box",
    width: "100%",
    maxWidth: 720,
    margin: "0 auto",
    padding: theme.spacing(2, 0),
    "& > .MuiAlert-root": { margin: "0 10px 10px" },
  },
}));

export function TabbedColumn({ labels, value, onChange, children }: Props) {
  const { classes } = useStyles();
  // Ties tabs and panel together for screen readers: tab 2 gets this id followed by 2, and the
  // single panel is labelled by whichever tab is chosen.
  const id = useId();
  return (
    <>
      <Paper square>
        <Tabs
          variant="scrollable"
          sx={{ maxWidth: 700, mx: "auto" }}
          value={value}
          onChange={(_, tab) => onChange(tab)}
        >
          {labels.map((label, tab) => (
            <Tab key={tab} id={`${id}${tab}`} aria-controls={id} label={label} />
          ))}
        </Tabs>
      </Paper>
      <div id={id} role="tabpanel" aria-labelledby={`${id}${value}`} className={classes.column}>
        {children}
      </div>
    </>
  );
}
