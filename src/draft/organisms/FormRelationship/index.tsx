import Add from "@mui/icons-material/Add";
import Delete from "@mui/icons-material/Delete";
import { Box, Button, IconButton } from "@mui/material";
import { type Collection, keyOf } from "@trevon/core";
import FormSection from "components/molecules/FormSection";
import Dialog from "draft/molecules/Dialog";
import ExpansionJson from "draft/molecules/ExpansionJson";
import { observer } from "mobx-react-lite";
import { type ReactNode, useRef, useState } from "react";
import { hasRefusal } from "shared/hooks/useRefusal";
import { onEnter } from "shared/onEnter";
import { makeStyles } from "tss-react/mui";

interface Props {
  title?: ReactNode;
  /** The store whose working record holds the list. */
  primaryModel: Collection<any>;
  /** The store whose working record is the entry being filled in. */
  secondaryModel: Collection<any>;
  /** The field of the list. */
  relationName: string;
  titleField?: string;
  /** Asks for new entries in a window instead of under the list. */
  useDialog?: boolean;
  /** The fields without which an entry cannot be added. */
  requiredFields?: string[];
  /** The form of one entry. */
  children?: ReactNode;
}

const useStyles = makeStyles()({
  entry: {
    display: "flex",
    alignItems: "flex-start",
    gap: 8,
    "& > :not(button)": { flex: 1, minWidth: 0 },
  },
});

/** Edits a list inside a working record; the page saves it with the record. */
export default observer(function FormRelationship({
  title,
  primaryModel,
  secondaryModel,
  relationName,
  titleField = "name",
  useDialog = false,
  requiredFields = [],
  children,
}: Props) {
  const { classes } = useStyles();
  const [open, setOpen] = useState(false);
  const fields = useRef<HTMLDivElement>(null);
  const record = primaryModel.workingModel;
  const entries: object[] = record?.g(relationName) ?? [];

  const isIncomplete = requiredFields.some((field) => (secondaryModel.workingModel?.g(field) ?? "") === "");

  const write = (list: object[]) => record?.s(relationName, list);
  const handleAdd = () => {
    const entry = secondaryModel.workingModel;
    if (!entry || isIncomplete || hasRefusal(fields.current)) return;
    write([...entries, { ...entry.toJS(), index: entries.length }]);
    // The other inputs keep what was added, but the next reward would be typed behind this one.
    entry.set({ reward: null });
    setOpen(false);
  };
  const form = (
    <Box ref={fields} onKeyDown={onEnter(handleAdd)}>
      {children}
    </Box>
  );

  return (
    <FormSection
      title={title}
      rightTitle={
        useDialog && (
          <Button startIcon={<Add />} onClick={() => setOpen(true)}>
            Adicionar
          </Button>
        )
      }
    >
      {entries.map((entry) => (
        <div key={keyOf(entry)} className={classes.entry}>
          <ExpansionJson json={entry} titleField={titleField} />
          <IconButton
            aria-label="Delete"
            title="Remover"
            onClick={() => write(entries.filter((other) => other !== entry))}
          >
            <Delete />
          </IconButton>
        </div>
      ))}
      {useDialog ? (
        <Dialog
          open={open}
          onClose={() => setOpen(false)}
          title={title}
          fullWidth
          actions={
            <>
              <Button onClick={() => setOpen(false)}>Fechar</Button>
              <Button variant="contained" disabled={isIncomplete} onClick={handleAdd}>
                Adicionar
              </Button>
            </>
          }
        >
          {form}
        </Dialog>
      ) : (
        <FormSection
          padding={false}
          extra={
            <Button startIcon={<Add />} disabled={isIncomplete} data-once onClick={handleAdd}>
              Incluir
            </Button>
          }
        >
          {form}
        </FormSection>
      )}
    </FormSection>
  );
});
