import { UserStore, whenReadAgain } from "@trevon/core";
import { useAction } from "draft";
import { useRef, useState } from "react";

interface Change {
  name: string | number;
  checked: boolean;
}

/**
 * Switches that are saved as they are turned, one change after the other. Each shows its new position at
 * once, and the stored one again when its save has failed. `isWriting` tells that what they change is being
 * written: unless that is done here, an earlier visit of the page has sent it, and they wait.
 */
export function useSavedSwitches(isWriting: boolean) {
  const queue = useRef<Promise<unknown>>(Promise.resolve());
  const [pending, setPending] = useState<Change[]>([]);
  const { watch, dialogs } = useAction();

  /** `save` also writes what `stored` is read from. */
  const saved = (name: Change["name"], stored: unknown, save: (checked: boolean) => Promise<unknown>) => ({
    checked: pending.findLast((change) => change.name === name)?.checked ?? Boolean(stored),
    disabled: UserStore.adminLogin || (isWriting && pending.length === 0),
    onChange: (checked: boolean) => {
      const change = { name, checked };
      setPending((others) => [...others, change]);
      queue.current = watch(queue.current.then(() => save(checked)))
        .then(whenReadAgain)
        .then(() => setPending((all) => all.filter((other) => other !== change)));
    },
  });
  return { saved, dialogs };
}
