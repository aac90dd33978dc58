/*
 * Shows the managers to choose from at the current level of the walk, followed by the two answers
 * that name nobody. The walk holds the choice and the store the list; as an observer, the
 * component is drawn again when what it read from them changes.
 */
import { Divider, RadioGroup, Skeleton } from "@mui/material";
import Radio from "draft/atoms/Radio";
import Alert from "draft/molecules/Alert";
import { observer } from "mobx-react-lite";
import type { ManagerWalk, NoManager } from "shared/workplace/ManagerWalk";
import { managersStore } from "stores";

interface Props {
  walk: ManagerWalk;
  /** The two answers that name nobody. */
  labels: Record<NoManager, string>;
  /** Follows every choice. */
  onChange?: () => void;
}

/** The answers to the level that a walk through the hierarchy is asking for. */
export default observer(function ManagerChoices({ walk, labels, onChange }: Props) {
  const name = walk.level?.g("name");
  if (walk.busy)
    return <Skeleton variant="rounded" height={150} role="progressbar" aria-label="Carregando..." />;
  // The empty text keeps the group controlled while nothing is chosen. The warning of an empty
  // list is held back while the walk is unread, since then the emptiness says nothing about the
  // dealer.
  return (
    <RadioGroup
      name="workPlaceManager"
      aria-label={name}
      value={walk.choice ?? ""}
      onChange={(_, value) => {
        // The walk is told first, and the caller's onChange follows.
        walk.choose(value);
        onChange?.();
      }}
    >
      {managersStore.map((manager) => (
        <Radio key={manager.id} value={manager.id} label={manager.g("label")} />
      ))}
      {managersStore.isEmpty && !walk.isUnread && (
        <Alert severity="warning">
          {`Não há nenhum ${name} registrado para a concessionária selecionada. Para informar depois, selecione a opção "Meu ${name} não está na lista acima"`}
        </Alert>
      )}
      <Divider sx={{ my: 1 }} />
      <Radio value="NOT_FOUND" label={labels.NOT_FOUND} />
      <Radio value="NOT_HAVE" label={labels.NOT_HAVE} />
    </RadioGroup>
  );
});
