import { useRouter } from "@trevon/core";
import { useLayoutEffect } from "react";

/** Leaves the page for another as soon as the condition holds. The way back skips it: it would only leave again. */
export function useRedirect(condition: boolean, path: string) {
  const router = useRouter();
  useLayoutEffect(() => {
    if (condition) router.replace(path);
  }, [condition, path, router]);
  return condition;
}
