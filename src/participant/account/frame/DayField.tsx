import { Field } from "draft";
import type { ComponentProps } from "react";
import { MaskDate } from "shared/format/MaskDate";
import { readDate } from "shared/format/typed";

/** A day as day/month/year. One that does not exist is pointed out as soon as it is written out. */
export const DayField = (props: ComponentProps<typeof Field> & { value: string }) => {
  const isWrong = props.value !== "" && !readDate(props.value);
  return (
    <Field
      mask={MaskDate}
      placeholder="dd/mm/aaaa"
      autoComplete="off"
      errorText={isWrong && props.value.length === 10 && "Data inválida"}
      {...props}
      helperText={(!isWrong && props.helperText) || "dd/mm/aaaa"}
    />
  );
};
