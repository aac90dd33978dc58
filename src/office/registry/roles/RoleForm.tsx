/*
 * Shows a role's fields above a tree of tick boxes and saves both. Each tick works out a whole new
 * list through Grants and writes it to the role, from which the observer draws the boxes again;
 * nothing is sent until Salvar is pressed. The `list` prop picks which of the role's two lists is
 * edited and saved, so one form serves menu entries and awards alike.
 */
import { Button, Stack } from "@mui/material";
import { fieldsOf, UserStore, useLoad } from "@trevon/core";
import { Center, FormSection, RestingFields, UnsavedEdits } from "components";
import { BusyFabButton, Loaded, TextField, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { type ReactNode, useMemo } from "react";
import { type Role, type RoleModel, rolesStore } from "stores";
import { TickTree } from "../TickTree";
import { Grants, type TreeShape } from "./Grants";

type List = "accessRoutes" | "awardGroups";
/**
 * One element of the chosen list; the null or undefined of a list that was not read is stripped
 * off first.
 */
export type Entry<L extends List> = NonNullable<Role[L]>[number];

interface Props<L extends List> {
  role: RoleModel;
  title: string;
  subtitle?: ReactNode;
  /** Stands before the description. */
  firstField: ReactNode;
  /** The list of the role that the tree edits. */
  list: L;
  loadTree: () => Promise<Entry<L>[]>;
  shape: TreeShape<Entry<L>>;
}

/** A role with the tree of what it may be granted. */
export const RoleForm = observer(function RoleForm<L extends List>(props: Props<L>) {
  const { role, title, subtitle, firstField, list, loadTree, shape } = props;
  const action = useAction();
  // biome-ignore lint/correctness/useExhaustiveDependencies: both pages load one tree, on entry
  const tree = useLoad(loadTree, []);
  // A list that was not read counts as empty for the ticks, but the role itself is left as it is
  // until something is toggled.
  const granted: Entry<L>[] = role.get(list) ?? [];
  // Taken once per role model and list, without the empty fallback above. Restaurar can then put
  // back undefined for a list that was never read; an empty array in its place would be sent as a
  // role that grants nothing.
  const atOpening = useMemo<Entry<L>[] | null | undefined>(() => role.get(list), [role, list]);
  const grants = new Grants(granted, shape);

  const grant = (entries: typeof atOpening) => role.set({ [list]: entries });
  const tick = (entry: Entry<L>, toggled: () => Entry<L>[]) => ({
    id: entry.id,
    label: shape.label(entry),
    ticked: grants.has(entry),
    // The new list is worked out on the click, not while the tree is drawn.
    onToggle: () => grant(toggled()),
  });
  // Each member's toggle knows its group, because toggleMember adds the group when it is not
  // granted yet: with nothing granted, ticking one award yields that award followed by its group.
  const branch = (group: Entry<L>) => ({
    ...tick(group, () => grants.toggleGroup(group)),
    leaves:
      shape.members(group)?.map((member) => tick(member, () => grants.toggleMember(member, group))) ?? [],
  });

  const handleSave = () =>
    action.run({
      // The list goes along by name, so a save from the award page carries no accessRoutes.
      send: () => rolesStore.updateRoutes(role, list),
      success: { message: "Salvo com sucesso!" },
    });

  // The save button asks the store as well as this form's own action, so it is also busy during a
  // save begun on an earlier visit to the page. UnsavedEdits does not count edits as unsaved while
  // they are being sent.
  return (
    <Loaded load={tree}>
      {(groups) => (
        <Center>
          <RestingFields rest={role.isNew ? action.isSending : action.isPressed}>
            <FormSection
              title={title}
              subtitle={subtitle}
              rightTitle={<Button onClick={() => grant(atOpening)}>Restaurar</Button>}
            >
              <Stack direction="row" spacing={2}>
                {firstField}
                <TextField label="Descrição" {...fieldsOf(role)("description")} />
              </Stack>
              <TickTree branches={groups.map(branch)} />
            </FormSection>
          </RestingFields>
          <BusyFabButton
            icon="save"
            color="secondary"
            sx={{ position: "fixed", right: 12, bottom: 20 }}
            busy={action.busy || rolesStore.isWriting("update-routes")}
            disabled={UserStore.adminLogin}
            onClick={handleSave}
          >
            Salvar
          </BusyFabButton>
          <UnsavedEdits exist={() => role.isEdited && !action.isSending} />
          {action.dialogs}
        </Center>
      )}
    </Loaded>
  );
});
