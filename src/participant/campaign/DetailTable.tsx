import ChevronRight from "@mui/icons-material/ChevronRight";
import { ButtonBase, Skeleton, Table, TableBody, TableCell, TableHead, TableRow } from "@mui/material";
import { ResourceLoader } from "@trevon/core";
import { StdPicture } from "draft";
import type { ReactNode } from "react";
import { useScrolledPart } from "shared/hooks/useScrolledPart";
import { makeStyles } from "tss-react/mui";

export interface Column<Row> {
  title: string;
  value: (row: Row) => ReactNode;
  /** The name of a row opens it; figures stand under each other; a short code stays on its line. */
  kind?: "picture" | "name" | "figure" | "code";
}

interface Props<Row> {
  columns: Column<Row>[];
  /** Drawn in outline until they are there. */
  rows?: readonly Row[];
  /** How many are likely to come. */
  expected?: number;
  title?: string;
  onClick?: (row: Row) => void;
  /** Whether there is something behind the row. */
  opens?: (row: Row) => boolean;
  isHighlighted?: (row: Row) => boolean;
}

const useStyles = makeStyles()((theme) => ({
  table: {
    "& caption": {
      captionSide: "top",
      padding: theme.spacing(1.5, 1.5, 0),
      fontSize: 15,
      color: theme.palette.text.secondary,
    },
    "& th, & td": { padding: theme.spacing(1, 0.5), fontSize: 13, overflowWrap: "anywhere" },
    "& th": {
      fontSize: 12,
      fontWeight: 400,
      lineHeight: 1.2,
      color: theme.palette.text.secondary,
      // Its words stay whole: the column is as wide as the longest.
      overflowWrap: "normal",
    },
    "& :is(th, td):first-of-type": { paddingLeft: theme.spacing(1.5) },
    "& :is(th, td):last-of-type": { paddingRight: theme.spacing(1.5) },
    "& tbody tr:last-of-type td": { borderBottom: 0 },
  },
  row: { height: 48 },
  picture: { width: 48 },
  figure: {
    "&&": { width: 1, textAlign: "right", fontVariantNumeric: "tabular-nums", overflowWrap: "normal" },
  },
  code: { "&&": { overflowWrap: "normal" } },
  clickable: { cursor: "pointer" },
  highlighted: { background: theme.palette.primary.transparency },
  name: { font: "inherit", textAlign: "left" },
  arrow: { width: 38, color: theme.palette.text.secondary, "& svg": { display: "block" } },
}));

/** Lists what was sold; its rows may lead on to more. */
export function DetailTable<Row extends { id: number | string }>({
  columns,
  rows,
  expected = 3,
  title,
  onClick,
  opens = () => Boolean(onClick),
  isHighlighted,
}: Props<Row>) {
  const { classes, cx } = useStyles();
  // There may be thousands of stores, or of places in a ranking.
  const [part, end] = useScrolledPart(rows ?? [], 100);
  const cellClass = ({ kind }: Column<Row>) => (kind && kind !== "name" ? classes[kind] : undefined);
  return (
    <>
      <Table size="small" className={classes.table} aria-busy={!rows}>
        {title && <caption>{title}</caption>}
        <TableHead>
          <TableRow>
            {columns.map((column) => (
              <TableCell key={column.title} className={cellClass(column)}>
                {column.title}
              </TableCell>
            ))}
            {onClick && <TableCell className={classes.arrow} />}
          </TableRow>
        </TableHead>
        <TableBody>
          {(rows && part)?.map((row) => {
            const isOpen = opens(row);
            return (
              <TableRow
                key={row.id}
                hover
                className={cx(
                  classes.row,
                  isOpen && classes.clickable,
                  isHighlighted?.(row) && classes.highlighted,
                )}
                // Presses of the button in the row end here too.
                onClick={isOpen ? () => onClick?.(row) : undefined}
              >
                {columns.map((column) => (
                  <TableCell key={column.title} className={cellClass(column)}>
                    {isOpen && column.kind === "name" ? (
                      <ButtonBase className={classes.name}>{column.value(row)}</ButtonBase>
                    ) : (
                      column.value(row)
                    )}
                  </TableCell>
                ))}
                {onClick && (
                  <TableCell className={classes.arrow}>
                    {isOpen && <ChevronRight fontSize="small" />}
                  </TableCell>
                )}
              </TableRow>
            );
          }) ??
            Array.from({ length: expected }, (_, row) => (
              <TableRow key={row} className={classes.row}>
                {columns.map(({ title }) => (
                  <TableCell key={title}>
                    <Skeleton />
                  </TableCell>
                ))}
                {onClick && <TableCell />}
              </TableRow>
            ))}
        </TableBody>
      </Table>
      {end}
    </>
  );
}

/** What a row or a window is about, as a picture. */
export const RowPicture = ({
  file,
  size = 30,
  alt = "imagem",
}: {
  file?: string | null;
  size?: number;
  alt?: string;
}) => (
  <StdPicture
    src={ResourceLoader.load(file)}
    alt={alt}
    width={size}
    height={size}
    style={{ display: "block", flexShrink: 0, objectFit: "contain" }}
  />
);
