/*
 * Lays out one row of a form, either with a live input or with fixed text in its place. The label
 * shows in both cases, while the remaining input properties are used only when the row is enabled.
 * Rows after the first draw a line above themselves.
 */
import Input, { type Props as InputProps } from "draft/atoms/Input";
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

type Props = Omit<InputProps, "classes"> & {
  /** False shows `disabledLabel` as plain text instead of the input. */
  enabled?: boolean;
  /**
   * Left out on a disabled row, it leaves the label over an empty value.
   */
  disabledLabel?: ReactNode;
  classes?: { root?: string };
};

const useStyles = makeStyles()((theme) => ({
  root: {
    padding: 16,
    backgroundColor: theme.palette.background.paper,
    "&:not(:first-of-type)": { borderTop: "1px solid #F1F1F1" },
  },
  fixed: { fontSize: 14, color: theme.palette.text.secondary },
  value: { marginTop: 4, fontSize: 16, overflowWrap: "anywhere" },
}));

/** A row of a participant's form. */
export default function Field({
  enabled = true,
  label,
  className,
  classes: own,
  disabledLabel,
  ...others
}: Props) {
  // tss-react adds the caller's `root` to the row's own class instead of replacing it.
  const { classes, cx } = useStyles(undefined, { props: { classes: own } });
  return (
    <div className={cx(classes.root, className)}>
      {enabled ? (
        <Input {...others} label={label} />
      ) : (
        <div className={classes.fixed}>
          {label}
          <div className={classes.value}>{disabledLabel}</div>
        </div>
      )}
    </div>
  );
}
