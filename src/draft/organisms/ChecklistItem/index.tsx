import { Paper } from "@mui/material";
import ListItem from "draft/molecules/ListItem";
import PercentageProgress from "draft/molecules/PercentageProgress";
import type { ComponentProps } from "react";
import { makeStyles } from "tss-react/mui";
import { ReminderChip } from "./ReminderChip";

interface Props extends Omit<ComponentProps<typeof ListItem>, "icon" | "secondaryAction"> {
  /** How much of the store is as it should be. */
  percentage: number;
  reminder?: Date | string | null;
}

const useStyles = makeStyles()({
  root: { margin: "0 10px 10px", overflow: "hidden" },
});

/** Without `onClick` the row is a heading and no button. */
const heading = { role: "group", tabIndex: -1, style: { pointerEvents: "none" } } as const;

/** A store with the grade of its checklist. */
export default function ChecklistItem({ percentage, reminder, ...others }: Props) {
  const { classes } = useStyles();
  return (
    <Paper className={classes.root}>
      <ListItem
        {...(!others.onClick && heading)}
        {...others}
        icon={<PercentageProgress value={percentage} />}
        secondaryAction={reminder && <ReminderChip reminder={reminder} />}
      />
    </Paper>
  );
}
