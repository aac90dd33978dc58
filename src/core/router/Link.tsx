import type { ComponentProps, MouseEvent } from "react";
import { useRouter } from "./Router";

/** A real link to a page of ours, so that it can also be opened in a tab of its own. */
export function Link({ to, onClick, ...others }: ComponentProps<"a"> & { to: string }) {
  const router = useRouter();
  const handleClick = (event: MouseEvent<HTMLAnchorElement>) => {
    onClick?.(event);
    if (event.ctrlKey || event.metaKey || event.shiftKey) return;
    event.preventDefault();
    router.open(to);
  };
  return <a {...others} href={to} onClick={handleClick} />;
}
