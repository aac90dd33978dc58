/*
 * Draws one notification in the form that its type asks for and sends the participant's answer.
 * All forms share the same props and the same confirm step, which removes the notification from
 * the user store once the server has taken the answer. As the home draws its cards from that list,
 * the card then disappears by itself. A failure leaves the list untouched and is told in a dialog.
 */
import { useTheme } from "@mui/material";
import { type UserNotification, UserStore, useRouter } from "@trevon/core";
import {
  AlertDialog,
  NotificationAlert,
  NotificationConfirm,
  NotificationPrompt,
  NotificationRating,
} from "draft";
import { runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { useRequest } from "shared/hooks/useRequest";
import { notificationsStore } from "stores";

/** A notification that waits for the participant's answer. */
export const HomeNotificationCard = observer(function HomeNotificationCard({
  notification,
}: {
  notification: UserNotification;
}) {
  const router = useRouter();
  const { zIndex } = useTheme();
  // The notification's id serves as the key of the request, which sets it apart from those of the
  // other cards on the page.
  const { busy, send, failure } = useRequest(notification.title, { key: notification.id });
  const { id, title, message, img, notificationBatch: batch } = notification;

  const onConfirm = (value: string | number, onSuccess?: () => void) =>
    send(async () => {
      // Awaited before the list changes: if it fails, the notification stays and can be answered
      // again.
      await notificationsStore.confirm(id, value);
      runInAction(() => {
        UserStore.notifications = UserStore.notifications.filter((other) => other.id !== id);
      });
    }, onSuccess);
  // Answers first and navigates only on success. A batch without an action is merely confirmed.
  const redirect = (value: string) => onConfirm(value, () => batch.action && router.push(batch.action));

  // The batch may be missing, so its flags are read with care. An administrator logged in as the
  // participant sees the card but cannot answer it.
  const card = {
    title,
    img,
    description: message,
    anonymous: batch?.anonymous,
    block: batch?.block,
    busy,
    disabled: UserStore.adminLogin,
  };
  return (
    <>
      {drawCard()}
      <AlertDialog
        {...failure}
        // A notification that blocks the page lies above all other windows.
        style={{ zIndex: zIndex.tooltip + 2 }}
      />
    </>
  );

  function drawCard() {
    // A missing batch or an unknown type ends in the default, a plain alert, so that each
    // notification can still be answered.
    switch (batch?.notificationType?.key) {
      case "QUESTION":
        return <NotificationConfirm {...card} onConfirm={onConfirm} />;
      case "QUESTION_TEXT":
        return <NotificationPrompt {...card} onConfirm={onConfirm} />;
      case "RATE":
        return <NotificationRating {...card} onConfirm={onConfirm} />;
      case "REDIRECT":
        return <NotificationAlert {...card} options={{ confirmLabel: "Ver" }} onConfirm={redirect} />;
      default:
        return <NotificationAlert {...card} onConfirm={onConfirm} />;
    }
  }
});
