import { detailsOf, failureMessage } from "@trevon/core";
import AlertDialog from "draft/organisms/AlertDialog";
import ConfirmDialog from "draft/organisms/ConfirmDialog";
import { type ComponentProps, useEffect, useId, useRef, useState } from "react";
import { type PressOptions, useRequest } from "shared/hooks/useRequest";
import { sendPress } from "shared/sendPress";
import { holdFocus } from "./holdFocus";

type Question = Omit<ComponentProps<typeof ConfirmDialog>, "open" | "busy" | "onConfirm" | "onClose">;
type Notice = Pick<ComponentProps<typeof AlertDialog>, "title" | "message" | "okButtonMessage" | "onConfirm">;

export interface Action<T> {
  /** Asked first, where the action needs a yes. */
  question?: Question;
  /** The question stays beneath the notice of a refusal, for another try. */
  asksAgain?: boolean;
  /** May throw an `Error` before it sends: its message is shown like that of a refusal. */
  send: () => Promise<T> | T;
  /** Told afterwards; without one, success shows in what changes. */
  success?: Notice | ((answer: T) => Notice | undefined);
  /** In place of "Atenção!" with its message; false where `onFailure` shows it. What may have succeeded is told plainly. */
  failure?: false | Notice | ((message: string) => Notice | false);
  /** Follows the answer at once: the place to load again. */
  onSuccess?: (answer: T) => unknown;
  onFailure?: (reason: unknown) => unknown;
  /** Follows once the user has read that no answer came: the place to drop what must not go out twice. */
  onUnanswered?: () => unknown;
  /** Follows once the success is read, or at once where none is told: the place to move on. */
  onClose?: (answer: T) => unknown;
}

/** What a press does: ask, send once, tell the outcome. The screen draws `dialogs` once, for all its actions. */
export default function useAction(heading?: string, options?: PressOptions) {
  const { send, isThere, busy, isPressed, isSending } = useRequest(heading, options);
  const [asked, setAsked] = useState<Action<any> | null>(null);
  // One after the other: each is read, and what follows it happens.
  const [notices, setNotices] = useState<(Notice & { onClose?: () => unknown })[]>([]);
  const [notice] = notices;
  /** Shows a notice, also one that no request led to, such as what a form lacks. */
  const tell = (next: (typeof notices)[0]) => setNotices((notices) => [...notices, next]);

  // A button that is disabled while its request runs loses the focus, and a dialog that follows another returns none.
  const returnFocus = useRef<() => unknown>(undefined);
  const isOver = !busy && !asked && !notice;
  const id = useId();
  useEffect(() => {
    if (!isOver) return;
    // The window of this action still has the focus as it closes. One of another action keeps it: that is being read.
    const isLost = document.activeElement?.matches(`body, .MuiDialog-container, [data-action="${id}"] *`);
    if (isLost) returnFocus.current?.();
    // Only once: a page that is read again later must not open the keyboard of a phone.
    returnFocus.current = undefined;
  }, [isOver, id]);

  const perform = <T,>(action: Action<T>) =>
    send(
      async () => {
        const answer = await action.send();
        setAsked(null);
        return answer;
      },
      (answer) => {
        const told = typeof action.success === "function" ? action.success(answer) : action.success;
        action.onSuccess?.(answer);
        const moveOn = () => action.onClose?.(answer);
        if (told) tell({ ...told, onClose: moveOn });
        else moveOn();
      },
      (reason) => {
        const { message, unanswered } = detailsOf(reason);
        const told = typeof action.failure === "function" ? action.failure(message) : action.failure;
        if (unanswered) tell({ title: "Atenção!", message, onClose: action.onUnanswered });
        else if (told !== false) tell({ title: "Atenção!", message, ...told });
        if (!action.asksAgain || unanswered) setAsked(null);
        action.onFailure?.(reason);
      },
    );

  /** For requests that run side by side, such as those of the rows: tells of a failure only. */
  const watch = (request: Promise<unknown>) =>
    sendPress(
      () => request,
      (reason) => tell({ title: "Atenção!", message: failureMessage(reason) }),
      { heading, isThere: () => isThere.current },
    );

  const run = <T,>(action: Action<T>) => {
    returnFocus.current = holdFocus();
    if (action.question) setAsked(action);
    else perform(action);
  };
  const handleNoticeClose = () => {
    setNotices((notices) => notices.filter((other) => other !== notice));
    notice?.onClose?.();
  };
  const dialogs = (
    <>
      <ConfirmDialog
        {...asked?.question}
        data-action={id}
        open={asked !== null}
        busy={busy}
        onConfirm={() => asked && perform(asked)}
        onClose={() => setAsked(null)}
      />
      <AlertDialog {...notice} data-action={id} open={notice !== undefined} onClose={handleNoticeClose} />
    </>
  );
  // Some pages are covered while they are busy, and the cover would take the focus from the notice.
  return { run, watch, tell, busy: busy && !notice, isPressed, isSending: isSending && !notice, dialogs };
}
