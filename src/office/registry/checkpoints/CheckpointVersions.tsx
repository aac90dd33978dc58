/*
 * Shows the versions loaded into one checkpoint as cards and lets the user add or remove them. The
 * add button opens a menu of sheet kinds, and picking one stores it as the chosen table, which
 * mounts the load dialog. A click on a card asks for confirmation and then removes that version.
 * Both paths end in the same reload, so the cards come from the store's answer and are not edited
 * locally.
 */
import Add from "@mui/icons-material/Add";
import { Card, CardActionArea, IconButton, Menu, MenuItem, Skeleton, Stack, Typography } from "@mui/material";
import { DateTimeFormatter, UserStore, useLoad } from "@trevon/core";
import { FormSection } from "components";
import { Loaded, useAction } from "draft";
import { useState } from "react";
import { type ChangeTable, type CheckpointChange, type CheckpointModel, changesStore } from "stores";
import { VersionLoadDialog } from "./VersionLoadDialog";
import { PROCESSING_FAILED, versionTables } from "./versionTables";

/**
 * Built once, with the default argument. This component reads only the keys and labels, and these
 * are the same for both kinds of hierarchy.
 */
const tables = versionTables();

/** The sheets that were loaded into a checkpoint. */
export function CheckpointVersions({ checkpoint }: { checkpoint: CheckpointModel }) {
  const action = useAction();
  const versions = useLoad(() => changesStore.ofCheckpoint(checkpoint.id), [checkpoint.id]);
  // The menu is open exactly while an element is held here, and it is placed at that element.
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  // Null keeps the load dialog unmounted, so each opening starts with no sheet, no chosen app and
  // an empty description.
  const [table, setTable] = useState<ChangeTable | null>(null);

  // Clearing the anchor closes the menu, which would otherwise stay open together with the dialog.
  const handleTable = (chosen: ChangeTable) => {
    setAnchor(null);
    setTable(chosen);
  };
  // The cards are reloaded only on success. After a failure the list stays as it was, with the
  // version still in it.
  const handleRemove = (changeId: number) =>
    action.run({
      question: {
        title: "Confirmação",
        message: "Tem certeza que deseja remover essa versão?",
        agreeButtonMessage: "Remover Versão",
        disagreeButtonMessage: "Cancelar",
      },
      asksAgain: true,
      send: () => checkpoint.removeChange(changeId),
      failure: PROCESSING_FAILED,
      onSuccess: versions.reload,
    });

  // Disabled while an action runs, so a load cannot be started from here while a removal is on its
  // way.
  const addButton = (
    <IconButton
      color="primary"
      aria-label="Adicionar Rede"
      aria-haspopup="menu"
      disabled={UserStore.adminLogin || action.busy}
      onClick={({ currentTarget }) => setAnchor(currentTarget)}
    >
      <Add />
    </IconButton>
  );
  return (
    <FormSection
      title="Versões"
      subtitle="Lista das versões carregadas nesse checkpoint"
      rightTitle={addButton}
    >
      <Loaded load={versions} placeholder={<Skeleton variant="rounded" height={100} />}>
        {(changes) => (
          <Stack direction="row" sx={{ flexWrap: "wrap", gap: 2 }}>
            {changes.map((change) => (
              <VersionCard key={change.id} change={change} onClick={() => handleRemove(change.id)} />
            ))}
            {changes.length === 0 && (
              <Typography color="textSecondary">Nenhuma versão carregada nesse checkpoint</Typography>
            )}
          </Stack>
        )}
      </Loaded>
      <Menu open={anchor !== null} anchorEl={anchor} onClose={() => setAnchor(null)}>
        {(Object.keys(tables) as ChangeTable[]).map((key) => (
          <MenuItem key={key} onClick={() => handleTable(key)}>
            {tables[key].label}
          </MenuItem>
        ))}
      </Menu>
      {table && (
        <VersionLoadDialog
          checkpoint={checkpoint}
          table={table}
          onLoad={versions.reload}
          onClose={() => setTable(null)}
        />
      )}
      {action.dialogs}
    </FormSection>
  );
}

function VersionCard({ change, onClick }: { change: CheckpointChange; onClick: () => void }) {
  const { id, table, description, created } = change;
  // A ValidatorBase change, or one whose table has no entry here, becomes a dash without a click
  // handler and so cannot be removed from this list. The second test also protects the label
  // lookup below, which would throw for an unknown table. A Manager change with id 12 passes both
  // tests and is headed "12 - Hierarquia".
  if (table === "ValidatorBase" || !(table in tables)) return <span>-</span>;
  return (
    <Card variant="outlined" sx={{ width: 240 }}>
      <CardActionArea sx={{ height: "100%", p: 2 }} disabled={UserStore.adminLogin} onClick={onClick}>
        <Typography variant="subtitle1" component="div">{`${id} - ${tables[table].label}`}</Typography>
        <Typography variant="body2">{description}</Typography>
        <Typography variant="caption" color="textSecondary">
          {DateTimeFormatter(created)}
        </Typography>
      </CardActionArea>
    </Card>
  );
}
