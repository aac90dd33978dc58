/*
 * Edits the custom columns of a load instruction as one flat list, shown in a section for each
 * kind. The list itself belongs to the caller: an edit at any depth builds a new list and hands it
 * up through onChange, and the next render brings it back as the value. While a name is being
 * typed, lines are matched by id; lines of equal name are merged when a name field loses focus or
 * a line is added. The one state kept here is which menu is open.
 */
import Close from "@mui/icons-material/Close";
import Delete from "@mui/icons-material/DeleteOutlined";
import Swap from "@mui/icons-material/SwapHoriz";
import { Button, Chip, Menu, MenuItem, Paper, Tooltip, Typography } from "@mui/material";
import { RowButton } from "@trevon/core";
import TextField from "draft/molecules/TextField";
import { useState } from "react";
import {
  type CustomColumn,
  changed,
  emptyColumn,
  type Kind,
  type ListEntry,
  merged,
  named,
  without,
} from "./customColumns";
import { SheetColumnPicker } from "./SheetColumnPicker";
import { useStyles } from "./styles";

/**
 * The order here is that of both the menu and the sections. The entry is the text in the menu, the
 * heading is shown and also names the section for screen readers, and remove labels the delete
 * button of a card.
 */
const kinds: { kind: Kind; entry: string; heading: string; remove: string }[] = [
  {
    kind: "relation",
    entry: "Relação entre colunas",
    heading: "Relação entre colunas",
    remove: "Remover coluna",
  },
  { kind: "fixed", entry: "Com texto fixo", heading: "Texto fixado", remove: "Remover coluna" },
  { kind: "list", entry: "lista de colunas", heading: "Lista de colunas", remove: "Remover lista" },
];

/**
 * Shared by the editors below, each for its own type of value. onChange takes the complete new
 * value, not just the part that changed, so a caller can put it straight in the place of the old
 * one.
 */
interface Props<Value> {
  value: Value;
  sheetColumns: string[];
  onChange: (value: Value) => void;
}

/**
 * A new column has an empty name, and merging makes equal names one. So a second column added
 * before the first is named takes the place of the first, even if it is of another kind: there is
 * at most one unnamed column after an addition.
 */
export function LoadColumnsEditor({ value: columns, sheetColumns, onChange }: Props<CustomColumn[]>) {
  const { classes } = useStyles();
  // Replaces the column of the same id and does not merge. Merging at each key would swallow a
  // column halfway: on the way to "cpf_gerente" the name is "cpf" for a moment, which another
  // column may bear.
  const change = (column: CustomColumn) => onChange(changed(columns, column));
  return (
    <>
      <AddColumnButton onAdd={(kind) => onChange(merged([...columns, emptyColumn(kind)]))} />
      {kinds.map(({ kind, heading, remove }) => {
        // Columns of different kinds may alternate in the list. The filter keeps their order
        // within a kind, while changes are still made to the full list, so the other kinds are not
        // lost.
        const ofKind = columns.filter((column) => column.kind === kind);
        // A kind without columns shows no heading either.
        if (!ofKind.length) return null;
        return (
          <section key={kind} aria-label={heading} className={classes.section}>
            <Typography variant="subtitle2" component="h4" color="textSecondary">
              {heading}
            </Typography>
            {ofKind.map((column) => (
              <Paper key={column.id} variant="outlined" className={classes.card}>
                <TextField
                  required
                  size="small"
                  label="Nome da coluna"
                  title={column.name}
                  className={classes.name}
                  value={column.name}
                  onChange={(name) => change({ ...column, name })}
                  onBlur={() => onChange(merged(columns))}
                />
                <ColumnValue value={column} sheetColumns={sheetColumns} onChange={change} />
                <RowButton label={remove} icon={Delete} onClick={() => onChange(without(columns, column))} />
              </Paper>
            ))}
          </section>
        );
      })}
    </>
  );
}

/**
 * Asks for the kind before a column is made, since the kind decides what shape its value has.
 */
function AddColumnButton({ onAdd }: { onAdd: (kind: Kind) => void }) {
  const { classes } = useStyles();
  // The button that was pressed serves both as the place of the menu and as its open state: null
  // means closed.
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  // Closes the menu itself, because picking an entry does not call the onClose of the menu.
  const add = (kind: Kind) => {
    setAnchor(null);
    onAdd(kind);
  };
  return (
    <>
      <Tooltip title="Adicionar nova relação de colunas" describeChild disableInteractive placement="right">
        <Button
          variant="contained"
          className={classes.add}
          onClick={(event) => setAnchor(event.currentTarget)}
        >
          Adicionar Coluna
        </Button>
      </Tooltip>
      <Menu anchorEl={anchor} open={anchor !== null} onClose={() => setAnchor(null)}>
        {kinds.map(({ kind, entry }) => (
          <MenuItem key={kind} onClick={() => add(kind)}>
            {entry}
          </MenuItem>
        ))}
      </Menu>
    </>
  );
}

/**
 * Picks the editor that fits the kind of the column. Each branch spreads the column and replaces
 * its value alone, so id, name and kind survive the edit.
 */
function ColumnValue({ value: column, sheetColumns, onChange }: Props<CustomColumn>) {
  const { classes } = useStyles();
  // The switch narrows the type, so each editor gets a value of its own shape. Every kind has a
  // case that returns, hence no default.
  switch (column.kind) {
    case "relation":
      return (
        <Relation
          value={column.value}
          sheetColumns={sheetColumns}
          onChange={(value) => onChange({ ...column, value })}
        />
      );
    case "list":
      return (
        <List
          value={column.value}
          sheetColumns={sheetColumns}
          onChange={(value) => onChange({ ...column, value })}
        />
      );
    // A stored number is shown as text, but becomes text in the column only when the user edits
    // it. An untouched 7 is therefore written back as the number 7.
    case "fixed":
      return (
        <div className={classes.value}>
          <TextField
            size="small"
            label="Texto"
            value={String(column.value)}
            onChange={(value) => onChange({ ...column, value })}
          />
        </div>
      );
  }
}

/**
 * The sheet columns that feed one custom column, in the order in which they were chosen. Choosing
 * appends, and the same name may be chosen again.
 */
function Relation({ value: names, sheetColumns, onChange }: Props<string[]>) {
  const { classes } = useStyles();
  // Takes out the first line of that name, whichever of its chips was pressed: ["a", "b", "a"]
  // without "a" is ["b", "a"]. The keys below agree with this. The last "a" is keyed by its name
  // and the earlier one by its position, so the chip that stays keeps its key.
  const remove = (name: string) => onChange(names.filter((_, position) => position !== names.indexOf(name)));
  return (
    <div className={classes.value}>
      <SheetColumnPicker
        label="Adicionar colunas correspondentes ao arquivo"
        sheetColumns={sheetColumns}
        onChoose={(name) => onChange([...names, name])}
      />
      {names.map((name, position) => (
        // A column may stand there twice.
        <Chip
          key={names.lastIndexOf(name) === position ? name : position}
          label={name}
          title={name}
          onDelete={() => remove(name)}
        />
      ))}
    </div>
  );
}

/**
 * Edits the named items of a list column by the same rules as the columns themselves. Choosing a
 * sheet column makes an item with an empty name, so a second choice before the first is named
 * replaces it. The swap button changes the sheet column and leaves the item's id and name.
 */
function List({ value: entries, sheetColumns, onChange }: Props<ListEntry[]>) {
  const { classes } = useStyles();
  // As with columns, a change goes by id and does not merge, so a name may equal another until its
  // field loses focus.
  const change = (entry: ListEntry) => onChange(changed(entries, entry));
  return (
    <>
      <SheetColumnPicker
        label="Adicionar coluna correspondentes ao arquivo"
        sheetColumns={sheetColumns}
        onChoose={(column) => onChange(merged([...entries, { ...named(), column }]))}
      />
      <div className={classes.entries}>
        {entries.map((entry) => (
          <div key={entry.id} className={classes.entry}>
            <TextField
              size="small"
              label="Nome do item"
              className={classes.name}
              value={entry.name}
              onChange={(name) => change({ ...entry, name })}
              onBlur={() => onChange(merged(entries))}
            />
            <SheetColumnPicker
              label="Trocar coluna correspondente ao arquivo"
              icon={Swap}
              sheetColumns={sheetColumns}
              onChoose={(column) => change({ ...entry, column })}
            />
            <Chip label={entry.column} title={entry.column} />
            <RowButton label="Remover item" icon={Close} onClick={() => onChange(without(entries, entry))} />
          </div>
        ))}
      </div>
    </>
  );
}
