/*
 * Sets checkboxes in a labelled block and, when there is a label, names the group after it through
 * an id both share.
 */
import { FormGroup, type FormGroupProps } from "@mui/material";
import { type ReactNode, useId } from "react";
import { ChoiceBlock } from "../RadioGroup/ChoiceBlock";

interface Props extends FormGroupProps {
  label?: ReactNode;
}

export default function CheckboxGroup({ label, ...others }: Props) {
  const id = useId();
  return (
    <ChoiceBlock id={id} label={label}>
      <FormGroup role="group" aria-labelledby={label ? id : undefined} {...others} />
    </ChoiceBlock>
  );
}
