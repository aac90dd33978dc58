/*
 * Repeats the chart's figures as a table that is clipped to one pixel until something in it takes
 * the focus. The first row becomes the column heads and the first cell of every later row its
 * head. With `onClick`, the row heads turn into buttons that report their position, which gives
 * the keyboard what a click on the drawing gives the pointer.
 */
import { Link } from "@mui/material";
import { makeStyles } from "tss-react/mui";
import { grouped } from "../series";
import type { Table } from "./options";

interface Props {
  rows: Table;
  title: string;
  /**
   * Counts the data rows from 0 without the header, so the first row under the heads reports 0.
   * The plot calls the same handler with its `dataIndex`, so the rows must keep the order of the
   * drawn items.
   */
  onClick?: (position: number) => void;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    position: "absolute",
    width: 1,
    height: 1,
    overflow: "hidden",
    clipPath: "inset(50%)",
    // Its buttons stand in for clicks on the drawing, so that whoever reaches them by keyboard sees them.
    "&:focus-within": {
      zIndex: 1,
      inset: 0,
      width: "auto",
      height: "auto",
      overflow: "auto",
      clipPath: "none",
      backgroundColor: theme.palette.background.paper,
    },
    "& th, & td": { padding: theme.spacing(0.5, 1.5), fontSize: 14, textAlign: "right" },
    "& th:first-of-type": { textAlign: "left" },
  },
}));

/** The figures of the chart for screen readers. */
export function DataTable({ rows: [header = [], ...rows], title, onClick }: Props) {
  // Numbers are formatted by `grouped`, texts appear as they are, and null leaves an empty cell.
  return (
    <div className={useStyles().classes.root}>
      <table aria-label={title}>
        <thead>
          <tr>
            {header.map((name, i) => (
              <th key={i} scope="col">
                {name}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {rows.map(([label, ...values], position) => (
            <tr key={position}>
              <th scope="row">
                {onClick ? (
                  <Link component="button" color="secondary" onClick={() => onClick(position)}>
                    {label}
                  </Link>
                ) : (
                  label
                )}
              </th>
              {values.map((value, i) => (
                <td key={i}>{typeof value === "number" ? grouped(value) : value}</td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  );
}
