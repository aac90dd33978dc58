/*
 * Puts the Material UI radio group into a ChoiceBlock and ties the two by one generated id: the
 * block sets it on the label, and the group refers to it as its name.
 */
import { type RadioGroupProps, RadioGroup as ToolkitRadioGroup } from "@mui/material";
import { type ReactNode, useId } from "react";
import { makeStyles } from "tss-react/mui";
import { ChoiceBlock } from "./ChoiceBlock";

interface Props extends Omit<RadioGroupProps, "classes"> {
  label?: ReactNode;
  /** A line above the choices. */
  border?: boolean;
  classes?: { root?: string; label?: string };
}

const useStyles = makeStyles()({
  border: { borderTop: "1px solid #F1F1F1" },
});

export default function RadioGroup({ label, border = true, className, classes: own, ...others }: Props) {
  const { classes, cx } = useStyles();
  // Referred to only when there is a label, because ChoiceBlock draws no element with this id
  // otherwise.
  const id = useId();
  return (
    <ChoiceBlock id={id} label={label} classes={own}>
      <ToolkitRadioGroup
        aria-labelledby={label ? id : undefined}
        {...others}
        className={cx(border && classes.border, className)}
      />
    </ChoiceBlock>
  );
}
