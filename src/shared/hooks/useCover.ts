import { useRouter } from "@trevon/core";
import { useEffect, useEffectEvent } from "react";

/** While a window covers the page, the way back closes the window. */
export function useCover(isShown: boolean, close: () => void) {
  const router = useRouter();
  const handleBack = useEffectEvent(close);
  useEffect(() => (isShown ? router.cover(() => handleBack()) : undefined), [isShown, router]);
}
