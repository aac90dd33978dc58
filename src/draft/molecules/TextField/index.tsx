import { NumberField, type NumberFieldProps } from "./NumberField";
import { OfficeField, type OfficeFieldProps } from "./OfficeField";

/** Days and times have fields of their own: `DateField` and `DateTimeField`. */
type TextProps = OfficeFieldProps & {
  type?: "text" | "email" | "url" | "tel" | "password" | "search" | "color";
};
type NumberProps = NumberFieldProps & { type: "number" };

/** The labelled text field of the office forms. */
export default function TextField(props: TextProps | NumberProps) {
  if (props.type !== "number") return <OfficeField {...props} />;
  const { type, ...others } = props;
  return <NumberField {...others} />;
}
