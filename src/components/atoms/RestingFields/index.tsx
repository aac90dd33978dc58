import { type ReactNode, useLayoutEffect, useRef } from "react";

interface Props {
  rest: boolean;
  children: ReactNode;
}

/** For a form that shows the stored record once it is saved: what would be entered meanwhile would not fit it. */
export default function RestingFields({ rest, children }: Props) {
  const root = useRef<HTMLDivElement>(null);
  const focused = useRef<HTMLElement | null>(null);

  // A field that rests loses the focus to the page or window around it, and gets it back unless the user has moved on.
  useLayoutEffect(() => {
    const { activeElement } = document;
    if (rest && root.current?.contains(activeElement)) focused.current = activeElement as HTMLElement;
    if (rest) return;
    if (activeElement?.contains(root.current)) focused.current?.focus({ preventScroll: true });
    focused.current = null;
  }, [rest]);
  return (
    <div ref={root} inert={rest} style={{ display: "contents" }}>
      {children}
    </div>
  );
}
