import type { ComponentProps, CSSProperties } from "react";

type Look = Pick<CSSProperties, "fontWeight" | "fontSize" | "color" | "margin">;

export default function Label({
  fontWeight,
  fontSize,
  color = "black",
  margin = 0,
  style,
  ...others
}: Look & Omit<ComponentProps<"label">, "color">) {
  // biome-ignore lint/a11y/noLabelWithoutControl: the caller names the control with `htmlFor`
  return <label {...others} style={{ fontWeight, fontSize, color, margin, ...style }} />;
}
