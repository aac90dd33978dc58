import { MenuItem } from "@mui/material";
import { RealmStore, useLoad } from "@trevon/core";
import OptionsFailure from "components/atoms/OptionsFailure";
import Select from "draft/molecules/Select";
import { observer } from "mobx-react-lite";
import type { ComponentProps } from "react";

type Props<Value> = Omit<ComponentProps<typeof Select<Value>>, "children"> & {
  /** What stands for a realm in `value` and `onChange`: its key, or its id. */
  by?: "name" | "id";
  /** The text of a first option that chooses no realm, and reports "". */
  emptyLabel?: string;
};

/** Offers every realm by the name of its app; the list is asked for once. */
export default observer(function RealmSelect<Value extends string | number = string>({
  by = "name",
  label = "Aplicativo",
  emptyLabel,
  value,
  ...others
}: Props<Value>) {
  const load = useLoad(() => (RealmStore.models.length ? undefined : RealmStore.scope().all()), []);
  const isOffered = RealmStore.models.some((realm) => realm.g(by) === value);
  return (
    <Select<Value>
      {...others}
      label={label}
      value={isOffered ? value : null}
      below={<OptionsFailure load={load} />}
    >
      {emptyLabel !== undefined && <MenuItem value="">{emptyLabel || <>&nbsp;</>}</MenuItem>}
      {RealmStore.map((realm) => (
        <MenuItem key={realm.id} value={realm.g(by)}>
          {realm.g("appName")}
        </MenuItem>
      ))}
    </Select>
  );
});
