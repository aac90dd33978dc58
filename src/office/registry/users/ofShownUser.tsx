import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { type UserModel, usersStore } from "stores";

/** A panel about the user on the screen, who is the working record of `usersStore`. */
export function ofShownUser(panel: (props: { user: UserModel }) => ReactNode) {
  const Panel = observer(panel);
  return observer(function ShownUser() {
    const user = usersStore.workingModel;
    return user ? <Panel key={user.id} user={user} /> : <p>...</p>;
  });
}
