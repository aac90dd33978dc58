/*
 * Puts two buttons of equal width into a `Notification`. They answer with the fixed values "deny"
 * and "confirm" whatever their labels say, so `options` changes the wording only, and `disabled`
 * locks both.
 */
import { Stack } from "@mui/material";
import Button from "draft/atoms/Button";
import Notification, { type AnswerCardProps } from "draft/molecules/Notification";

/** A notification that asks a question with two answers. */
export default function NotificationConfirm({
  options,
  onConfirm,
  ...others
}: AnswerCardProps<"deny" | "confirm">) {
  return (
    <Notification {...others}>
      <Stack direction="row" spacing={1}>
        <Button fullWidth disabled={others.disabled} onClick={() => onConfirm?.("deny")}>
          {options?.denyLabel || "Não"}
        </Button>
        <Button fullWidth disabled={others.disabled} onClick={() => onConfirm?.("confirm")}>
          {options?.confirmLabel || "Sim"}
        </Button>
      </Stack>
    </Notification>
  );
}
