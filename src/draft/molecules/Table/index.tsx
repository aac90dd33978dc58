/*
 * Draws rows either as the prizes of a ranking or as the products of a campaign, each through a
 * private component that gets the same props. The ranking hands a clicked row to the caller. The
 * product table keeps the clicked row in its own state and opens RowDetails from it.
 */
import { TableBody, TableCell, TableHead, TableRow, Table as ToolkitTable } from "@mui/material";
import IconButton from "draft/atoms/IconButton";
import StdPicture from "draft/atoms/StdPicture";
import { type ReactNode, useState } from "react";
import RowDetails from "../RowDetails";

/**
 * One shape serves both tables: position and ganhadorAtual are read by the ranking, product and
 * the other figures by the product table, picture and reward by both.
 */
interface Row {
  picture?: string;
  reward?: ReactNode;
  position?: number;
  ganhadorAtual?: ReactNode;
  product?: ReactNode;
  target?: ReactNode;
  sales?: ReactNode;
  total?: ReactNode;
}

interface Props {
  data: Row[];
  /** A table of prizes instead of products. */
  isRanking?: boolean;
  mainColumn?: string;
  /**
   * A figure is shown only where its column is true, so leaving this out shows none of the four.
   */
  columns?: Partial<Record<Column, boolean>>;
  onClick?: (row: Row) => void;
}

type Column = "reward" | "target" | "sales" | "total";
/**
 * A list, because its order is the order of the columns on screen, whatever the order of the keys
 * in the prop.
 */
const TITLES: [Column, string][] = [
  ["reward", "$"],
  ["target", "Meta"],
  ["sales", "Vendas"],
  ["total", "Total"],
];

/** The prizes of a ranking, or the products of a campaign with the figures asked for. */
export default function Table({ isRanking, ...others }: Props) {
  return isRanking ? <Prizes {...others} /> : <Products {...others} />;
}

/**
 * Rows light up under the pointer only when there is a handler to call.
 */
function Prizes({ data, onClick }: Props) {
  return (
    <ToolkitTable size="small">
      <TableHead>
        <TableRow>
          <TableCell>Rank</TableCell>
          <TableCell />
          <TableCell>Prêmio</TableCell>
          <TableCell>Ganhador atual</TableCell>
        </TableRow>
      </TableHead>
      <TableBody>
        {data.map((row, i) => (
          <TableRow key={i} hover={Boolean(onClick)} onClick={() => onClick?.(row)}>
            <TableCell>{row.position}º</TableCell>
            <TableCell>
              <StdPicture src={row.picture} alt="Imagem" width={30} height={30} />
            </TableCell>
            <TableCell>{row.reward}</TableCell>
            <TableCell>{row.ganhadorAtual}</TableCell>
          </TableRow>
        ))}
      </TableBody>
    </ToolkitTable>
  );
}

function Products({ data, mainColumn = "Produto", columns = {} }: Props) {
  // Holds the row rather than a flag, as it gives RowDetails both its open state and its title;
  // closing clears the two together.
  const [opened, setOpened] = useState<Row>();
  // With { sales: true, target: true } this leaves "Meta" and then "Vendas". Head and body both
  // map over it, which keeps the cells under their titles.
  const shown = TITLES.filter(([column]) => columns[column]);
  return (
    <>
      <ToolkitTable size="small">
        <TableHead>
          <TableRow>
            <TableCell />
            <TableCell>{mainColumn}</TableCell>
            {shown.map(([column, title]) => (
              <TableCell key={column} align="right">
                {title}
              </TableCell>
            ))}
          </TableRow>
        </TableHead>
        <TableBody>
          {data.map((row, i) => (
            <TableRow key={i} hover onClick={() => setOpened(row)}>
              <TableCell>
                <IconButton aria-label="Detalhes">
                  <StdPicture src={row.picture} width={30} height={30} />
                </IconButton>
              </TableCell>
              <TableCell>{row.product}</TableCell>
              {shown.map(([column]) => (
                <TableCell key={column} align="right">
                  {row[column]}
                </TableCell>
              ))}
            </TableRow>
          ))}
        </TableBody>
      </ToolkitTable>
      <RowDetails open={Boolean(opened)} title={opened?.product} onClose={() => setOpened(undefined)} />
    </>
  );
}
