import { type ButtonProps, Button as ToolkitButton } from "@mui/material";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()({
  // Brand colours are often too light for thin white letters.
  root: { "&.MuiButton-contained": { fontWeight: 700 } },
});

/** A filled button; `variant` gives the quieter ones. */
export default function Button({ className, ...others }: ButtonProps) {
  const { classes, cx } = useStyles();
  return (
    <ToolkitButton
      variant="contained"
      color="secondary"
      {...others}
      className={cx(classes.root, className)}
    />
  );
}
