import { LinearProgress, Paper, Tab, Tabs } from "@mui/material";
import { type ReactNode, useId } from "react";
import { makeStyles } from "tss-react/mui";

interface Props {
  labels: string[];
  value: number;
  onChange: (tab: number) => void;
  /** Something newer than what is shown is on its way. */
  busy?: boolean;
  /** What the chosen tab shows. */
  children: ReactNode;
}

const useStyles = makeStyles()((theme) => ({
  bar: { position: "relative" },
  busy: { position: "absolute", top: "100%", left: 0, right: 0, height: 3 },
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

export function TabbedColumn({ labels, value, onChange, busy, children }: Props) {
  const { classes } = useStyles();
  const id = useId();
  return (
    <>
      <Paper square className={classes.bar}>
        <Tabs variant="scrollable" value={value} onChange={(_, tab) => onChange(tab)}>
          {labels.map((label, tab) => (
            <Tab key={tab} id={`${id}${tab}`} aria-controls={id} label={label} />
          ))}
        </Tabs>
        {busy && <LinearProgress className={classes.busy} aria-label="Carregando..." />}
      </Paper>
      <div id={id} role="tabpanel" aria-labelledby={`${id}${value}`} className={classes.column}>
        {children}
      </div>
    </>
  );
}
