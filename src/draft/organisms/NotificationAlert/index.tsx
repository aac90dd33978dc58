import Button from "../../atoms/Button";
import Notification, { type AnswerCardProps } from "../../molecules/Notification";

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
