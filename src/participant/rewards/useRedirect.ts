import { useRouter } from "@trevon/core";
import { useLayoutEffect } from "react";

/** Leaves the page as soon as there is another to go to. The way back skips it: it would only leave again. */
export function useRedirect(path?: string | false) {
  const router = useRouter();
  useLayoutEffect(() => {
    if (path) router.replace(path);
  }, [path, router]);
  return Boolean(path);
}
