/*
 * Offers a button with a menu of export formats and runs the chosen one on the `picture` it was
 * given. Tables and pictures go through separate modules that are imported only when a format is
 * picked. While an export runs the button is disabled and shows a spinner; an error ends up as
 * text in the snack bar.
 */
import DownloadIcon from "@mui/icons-material/FileDownloadOutlined";
import { CircularProgress, IconButton, Menu, MenuItem } from "@mui/material";
import { missingFileAdvice } from "@trevon/core";
import SnackBarAlert from "draft/molecules/SnackBarAlert";
import { useState } from "react";
import type { PictureFormat } from "./exportPicture";
import type { Picture } from "./options";

/**
 * "xls" is only the key of the entry: the file that is written ends in .xlsx.
 */
type Format = PictureFormat | "csv" | "xls";
/** The texts of the menu; what has none is not offered. */
export type ExportEntries = Partial<Record<Format, string>>;

interface Props {
  picture: Picture;
  label?: string;
  entries?: ExportEntries;
}

/**
 * The file formats for pictures alone, without printing or tables, for callers that pass their own
 * `entries`.
 */
export const PICTURES: ExportEntries = {
  png: "Download PNG",
  jpeg: "Download JPEG",
  pdf: "Download PDF",
  svg: "Download SVG",
};
/**
 * The order of the keys is the order of the menu.
 */
const ALL: ExportEntries = {
  print: "Imprimir",
  ...PICTURES,
  csv: "Download CSV",
  xls: "Download XLS",
};

/** Saves the chart as a file or prints it. */
export function ExportMenu({ picture, label = "Download Gráfico", entries = ALL }: Props) {
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const [isBusy, setBusy] = useState(false);
  // An empty text means no failure; any other text opens the snack bar.
  const [failure, setFailure] = useState("");

  async function handleExport(format: Format) {
    setAnchor(null);
    setBusy(true);
    try {
      // A run of characters that file names can't hold becomes one hyphen: "Vendas 01/02" gives
      // "Vendas 01-02". An empty title falls back to "Gráfico".
      const name = (picture.title || "Gráfico").replace(/[\\/:*?"<>|]+/g, "-");
      if (format === "csv" || format === "xls") {
        const { exportTable } = await import("./exportTable");
        await exportTable(picture.table, format, name);
      } else {
        const { exportPicture } = await import("./exportPicture");
        await exportPicture(picture, format, name);
      }
    } catch {
      // Catches a module that did not load as well as an export that failed, since both imports
      // stand inside the `try`.
      setFailure(`Não foi possível exportar o gráfico. ${await missingFileAdvice()}`);
    }
    // Reached after success and failure alike, because the `catch` does not throw again; otherwise
    // the button would stay disabled.
    setBusy(false);
  }

  return (
    <>
      <IconButton
        size="small"
        sx={{ minWidth: 30, width: 30 }}
        aria-label={label}
        title="Download Gráfico"
        aria-haspopup="menu"
        aria-expanded={Boolean(anchor)}
        disabled={isBusy}
        onClick={({ currentTarget }) => setAnchor(currentTarget)}
      >
        {isBusy ? <CircularProgress size={18} /> : <DownloadIcon fontSize="small" />}
      </IconButton>
      <Menu anchorEl={anchor} open={Boolean(anchor)} onClose={() => setAnchor(null)}>
        {Object.entries(entries).map(([format, label]) => (
          <MenuItem key={format} onClick={() => handleExport(format as Format)}>
            {label}
          </MenuItem>
        ))}
      </Menu>
      <SnackBarAlert
        open={failure !== ""}
        severity="error"
        message={failure}
        onClose={() => setFailure("")}
      />
    </>
  );
}
