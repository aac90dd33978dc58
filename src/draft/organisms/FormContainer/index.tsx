import CustomInput from "draft/molecules/CustomInput";
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

interface Props {
  label: ReactNode;
  value?: string | number | null;
  disabled?: boolean;
  /** Stands in the place of the read-only value. */
  input?: ReactNode;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    display: "grid",
    alignItems: "center",
    gap: theme.spacing(0, 2),
    [theme.breakpoints.up("sm")]: { gridTemplateColumns: "1fr 2fr" },
  },
  label: { fontSize: 14, color: theme.palette.text.secondary },
}));

/** A row of an office form: the label at the left, the value at the right. */
export default function FormContainer({ label, value, disabled, input }: Props) {
  const { classes } = useStyles();
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: it names the control that it holds
    <label className={classes.root}>
      <span className={classes.label}>{label}</span>
      {input ?? <CustomInput inputProps={{ value: value ?? "", disabled, readOnly: true }} />}
    </label>
  );
}
