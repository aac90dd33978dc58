/*
 * Gives the seller's migration steps a common frame and text field. Start and end of the wizard
 * are fixed here, so a step supplies only its own conditions and content.
 */
import { Field, MigrationForm } from "draft";
import type { ComponentProps } from "react";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()((theme) => ({
  root: {
    flex: 1,
    width: "100%",
    maxWidth: 700,
    margin: "0 auto",
    background: theme.palette.background.paper,
  },
}));

export const CONFIRMATION = "/migration-confirmation";

/** A step of the seller's wizard. */
export function StepPage(props: Omit<ComponentProps<typeof MigrationForm>, "start" | "end">) {
  const { classes } = useStyles();
  // These props follow the spread and therefore win over a className that a step passes.
  return <MigrationForm {...props} start="/" end={CONFIRMATION} className={classes.root} />;
}

type FieldProps = Omit<ComponentProps<typeof Field>, "onChange"> & { onChange?: (text: string) => void };

/**
 * Hands on the bare text instead of the event.
 */
export const StepField = ({ onChange, ...others }: FieldProps) => (
  <Field {...others} onChange={({ target }) => onChange?.(target.value)} />
);
