/*
 * Puts a single button into a `Notification` and answers "ok" when it is pressed. An empty
 * `confirmLabel` falls back to the default text.
 */
import Button from "draft/atoms/Button";
import Notification, { type AnswerCardProps } from "draft/molecules/Notification";

/** A notification to be taken note of. */
export default function NotificationAlert({ options, onConfirm, ...others }: AnswerCardProps<"ok">) {
  return (
    <Notification {...others}>
      <Button disabled={others.disabled} onClick={() => onConfirm?.("ok")}>
        {options?.confirmLabel || "Ok"}
      </Button>
    </Notification>
  );
}
