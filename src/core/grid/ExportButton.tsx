/*
 * Renders the export button of a grid with its progress text and failure message. A press asks
 * `allRows` for an async sequence of row portions and hands it to `writeSheet`, loaded on demand,
 * along with the columns, the file name and an abort signal. The progress text doubles as the lock
 * against a second run, and unmounting aborts the signal.
 */
import DownloadIcon from "@mui/icons-material/FileDownloadOutlined";
import { Alert, CircularProgress, IconButton, Snackbar, Tooltip, Typography } from "@mui/material";
import { useEffect, useRef, useState } from "react";
import { missingFileAdvice } from "../frame/newerVersion";
import { Failure } from "../rest/failure";
import type { Column } from "./DataGridColumn";
import type { AllRows } from "./rows";

interface Props {
  columns: Column[];
  /** Without it there is nothing to export. */
  allRows?: AllRows;
  search: () => string;
  fileName: () => string;
}

/** Writes all rows to a spreadsheet; leaving the page ends that. */
export function ExportButton({ columns, allRows, search, fileName }: Props) {
  const [progress, setProgress] = useState<string | null>(null);
  const [failure, setFailure] = useState("");
  const leaving = useRef(new AbortController());

  // The controller is made in the effect because an aborted one stays aborted: if React runs
  // cleanup and setup again, as Strict Mode does in development, the next export needs a fresh
  // signal.
  useEffect(() => {
    const controller = new AbortController();
    leaving.current = controller;
    return () => controller.abort();
  }, []);

  async function handleExport() {
    if (!allRows || progress) return;
    const { signal } = leaving.current;
    setFailure("");
    setProgress("Exportando...");
    // The grids pass async generators, so this call loads nothing yet; the work begins when the
    // first portion is pulled.
    const rows = allRows((done, total) => {
      const of = total > 0 ? ` de ${total.toLocaleString("pt-BR")}` : "";
      // With neither count known the first text stays; 0 of 2500 gives "Exportando 0 de 2.500",
      // and 1000 of an unknown total gives "Exportando 1.000".
      if (done > 0 || of) setProgress(`Exportando ${done.toLocaleString("pt-BR")}${of}`);
    }, search());
    try {
      const { writeSheet } = await import("./writeSheet");
      await writeSheet(columns, rows, fileName(), signal);
    } catch (reason) {
      // What is no answer of the server is in English.
      const message = reason instanceof Failure ? reason.message : await missingFileAdvice();
      setFailure(`Não foi possível exportar. ${message}`);
    }
    setProgress(null);
  }

  return (
    <>
      {progress && (
        <Typography variant="caption" color="textSecondary" role="status">
          {progress}
        </Typography>
      )}
      <Tooltip title="Exportar para planilha">
        <span>
          <IconButton
            edge="end"
            aria-label="Exportar para planilha"
            data-once
            onClick={handleExport}
            aria-busy={Boolean(progress)}
            disabled={!allRows}
          >
            {progress ? <CircularProgress size={20} /> : <DownloadIcon />}
          </IconButton>
        </span>
      </Tooltip>
      <Snackbar
        open={Boolean(failure)}
        onClose={(_, reason) => reason !== "clickaway" && setFailure("")}
        anchorOrigin={{ vertical: "top", horizontal: "center" }}
      >
        <Alert severity="error" variant="filled" onClose={() => setFailure("")}>
          {failure}
        </Alert>
      </Snackbar>
    </>
  );
}
