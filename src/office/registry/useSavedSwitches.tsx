import { type Collection, UserStore, whenReadAgain } from "@trevon/core";
import { useAction } from "draft";
import { useRef, useState } from "react";

interface Change {
  name: string | number;
  checked: boolean;
}

/**
 * Switches that are saved as they are turned, one change after the other. Each shows its new position at
 * once, and the stored one again when its save has failed. They are disabled while a change from an earlier visit
 * of the page is still being saved.
 */
export function useSavedSwitches(store: Pick<Collection, "isWriting" | "asOneWrite">, operation: string) {
  const isWriting = store.isWriting(operation);
  const queue = useRef<Promise<unknown>>(Promise.resolve());
  const [pending, setPending] = useState<Change[]>([]);
  const { watch, dialogs } = useAction();

  /** `save` has to update what `stored` is read from, too. */
  const saved = (name: Change["name"], stored: unknown, save: (checked: boolean) => Promise<unknown>) => ({
    checked: pending.findLast((change) => change.name === name)?.checked ?? Boolean(stored),
    disabled: UserStore.adminLogin || (isWriting && pending.length === 0),
    onChange: (checked: boolean) => {
      const change = { name, checked };
      setPending((others) => [...others, change]);
      // One write from now on, so that a page that is opened before its turn waits for it.
      const sent = store.asOneWrite(operation, queue.current, () => save(checked));
      queue.current = watch(sent)
        .then(whenReadAgain)
        .then(() => setPending((all) => all.filter((other) => other !== change)));
    },
  });
  return { saved, dialogs };
}
