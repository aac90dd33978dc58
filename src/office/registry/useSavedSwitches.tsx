import { failureMessage, UserStore } from "@trevon/core";
import { useAction } from "draft";
import { useRef, useState } from "react";

interface Change {
  name: string | number;
  checked: boolean;
}

/**
 * Switches that are saved as they are turned, one change after the other. Each shows its new position at
 * once, and the stored one again when its save has failed.
 */
export function useSavedSwitches() {
  const queue = useRef<Promise<unknown>>(Promise.resolve());
  const [pending, setPending] = useState<Change[]>([]);
  const { tell, dialogs } = useAction();

  /** `save` also writes what `stored` is read from. */
  const saved = (name: Change["name"], stored: unknown, save: (checked: boolean) => Promise<unknown>) => ({
    checked: pending.findLast((change) => change.name === name)?.checked ?? Boolean(stored),
    disabled: UserStore.adminLogin,
    onChange: (checked: boolean) => {
      const change = { name, checked };
      setPending((others) => [...others, change]);
      queue.current = queue.current
        .then(() => save(checked))
        .catch((failure) => tell({ title: "Atenção!", message: failureMessage(failure) }))
        .finally(() => setPending((all) => all.filter((other) => other !== change)));
    },
  });
  return { saved, dialogs };
}
