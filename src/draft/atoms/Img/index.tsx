/*
 * An image whose `src` and `alt` both come from `source`, whatever else is passed.
 */
import type { ComponentProps } from "react";

export default function Img({ source, ...others }: { source: string } & ComponentProps<"img">) {
  return <img {...others} src={source} alt={`imagem ${source}`} />;
}
