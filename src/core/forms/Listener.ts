import { useEffect, useRef } from "react";

interface Props {
  value: unknown;
  onChange: () => void;
}

/** Draws nothing; reports each change of the value, but not the first one. */
export function Listener({ value, onChange }: Props) {
  const last = useRef(value);
  useEffect(() => {
    if (last.current === value) return;
    last.current = value;
    onChange();
  });
  return null;
}
