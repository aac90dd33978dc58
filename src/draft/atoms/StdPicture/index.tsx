import { type ComponentProps, useState } from "react";
import defaultPicture from "./default.svg";

interface Props extends ComponentProps<"img"> {
  /** Shown while there is no picture. */
  customDefault?: string;
}

/** A picture that is never broken: the default one stands in for what is missing or fails to load. */
export default function StdPicture({ src, alt = "", customDefault = defaultPicture, ...others }: Props) {
  const [failed, setFailed] = useState<string>();
  const shown = src && src !== failed ? src : customDefault;
  return <img {...others} src={shown} alt={alt} onError={() => setFailed(src)} />;
}
