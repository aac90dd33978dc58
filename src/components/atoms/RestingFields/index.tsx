import type { ReactNode } from "react";

interface Props {
  rest: boolean;
  children: ReactNode;
}

/** For a form that shows the stored record once it is saved: what would be entered meanwhile would not fit it. */
export default function RestingFields({ rest, children }: Props) {
  return (
    <div inert={rest} style={{ display: "contents" }}>
      {children}
    </div>
  );
}
