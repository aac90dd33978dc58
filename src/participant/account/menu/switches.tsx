import { Switch } from "@mui/material";
import { UserStore } from "@trevon/core";
import { useAction } from "draft";
import { observer } from "mobx-react-lite";

const NAMES = { allowSendPush: "Notificações", allowSendEmail: "E-mails", allowSendSms: "SMS" };
export type Preference = keyof typeof NAMES;

export const MenuSwitch = ({ checked, onChange }: { checked: boolean; onChange: (on: boolean) => void }) => (
  <Switch edge="end" checked={checked} disabled={UserStore.adminLogin} onChange={(_, on) => onChange(on)} />
);

/** Each saves by itself, so that one can be turned while another still waits for its answer. */
export const PreferenceSwitch = observer(function PreferenceSwitch({ field }: { field: Preference }) {
  const { run, dialogs } = useAction(NAMES[field]);
  const detail = UserStore.loggedInstance?.userDetail;
  const save = async (fields: object) => {
    await detail?.save(fields);
    // The answer for another switch may have brought the old value back meanwhile.
    detail?.set(fields);
  };
  return (
    <>
      <MenuSwitch
        checked={Boolean(detail?.g(field))}
        onChange={(on) => run({ send: () => save({ [field]: on }) })}
      />
      {dialogs}
    </>
  );
});
