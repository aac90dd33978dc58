import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

interface SheetColumn {
  name: string;
  description: ReactNode;
}

/** Columns with what they mean, or a line of bare names: "CPF, CNPJ". */
type Columns = readonly SheetColumn[] | string;

interface Props {
  required?: Columns;
  optional?: Columns;
  /** Columns that are told apart in neither way, under a heading of the screen's or under none. */
  columns?: Columns;
  heading?: string;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    fontSize: 14,
    display: "grid",
    gap: theme.spacing(1),
    padding: theme.spacing(2),
    borderRadius: theme.shape.borderRadius,
    backgroundColor: theme.palette.grey[100],
    overflowWrap: "anywhere",
    "& ul": { margin: 0, paddingLeft: theme.spacing(3) },
    "& li": { marginTop: 4 },
  },
}));

/** Tells which columns a sheet is to have. */
export default function ColumnHelp({ required, optional, columns, heading }: Props) {
  const { classes } = useStyles();
  return (
    <div className={classes.root}>
      <Group heading={heading} columns={columns} />
      <Group heading="Colunas obrigatórias:" columns={required} />
      <Group heading="Colunas opcionais:" columns={optional} />
    </div>
  );
}

function Group({ heading, columns }: Pick<Props, "heading" | "columns">) {
  if (!columns?.length) return null;
  return (
    <div>
      {heading}{" "}
      {typeof columns === "string" ? (
        <b>{columns}</b>
      ) : (
        <ul>
          {columns.map(({ name, description }, position) => (
            <li key={position}>
              <b>{name}</b> - {description}
            </li>
          ))}
        </ul>
      )}
    </div>
  );
}
