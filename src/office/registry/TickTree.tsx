import { Checkbox, Collapse, FormControlLabel } from "@mui/material";
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

interface Tick {
  id: number | string;
  label: ReactNode;
  ticked: boolean;
  onToggle: () => void;
  /** Stands in for the empty box. */
  icon?: ReactNode;
}

interface Props {
  branches: (Tick & { leaves: Tick[] })[];
  /** Else the leaves show while their branch is ticked. */
  alwaysOpen?: boolean;
}

const useStyles = makeStyles()((theme) => ({
  branch: { "& + &": { borderTop: `1px solid ${theme.palette.divider}` } },
  title: { fontWeight: 500 },
  leaves: {
    display: "grid",
    gridTemplateColumns: "repeat(auto-fill, minmax(260px, 1fr))",
    padding: theme.spacing(0, 0, 1, 4),
    "&:empty": { padding: 0 },
  },
  leaf: { fontSize: 14 },
}));

/** Groups and their members, each with a box to tick. What a click does is the caller's rule. */
export function TickTree({ branches, alwaysOpen }: Props) {
  const { classes } = useStyles();
  const box = ({ id, label, ticked, onToggle, icon }: Tick, className: string) => (
    <FormControlLabel
      key={id}
      label={label}
      classes={{ label: className }}
      sx={{ display: "flex", minHeight: 44 }}
      control={<Checkbox checked={ticked} icon={icon} onChange={onToggle} />}
    />
  );
  return (
    <div>
      {branches.map((branch) => (
        <div key={branch.id} className={classes.branch}>
          {box(branch, classes.title)}
          <Collapse in={alwaysOpen || branch.ticked} timeout={150} unmountOnExit>
            <div className={classes.leaves}>{branch.leaves.map((leaf) => box(leaf, classes.leaf))}</div>
          </Collapse>
        </div>
      ))}
    </div>
  );
}
