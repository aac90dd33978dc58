/*
 * Shows up to two icon buttons from one catalogue entry: a download of the template and a dialog
 * on the columns, whose open state lives in each card's own instance.
 */
import Download from "@mui/icons-material/FileDownloadOutlined";
import Help from "@mui/icons-material/HelpOutlineOutlined";
import { IconButton, Tooltip, Typography } from "@mui/material";
import { ColumnHelp } from "components";
import { InfoDialog } from "draft";
import { useState } from "react";
import type { LoadTypeEntry } from "./loadTypeCatalog";

/** The template of a load, and what its columns mean. */
export function LoadHelp({ title, entry }: { title: string; entry: LoadTypeEntry }) {
  // Starts closed, and only the dialog's own close request sets it back.
  const [openInfo, setOpenInfo] = useState(false);
  // `defaultFile` and `additionalInformation` may be missing: without the first there is no
  // download button, without the second the dialog ends after the column help, which is there for
  // every entry.
  const { required, additionalInformation, defaultFile } = entry;
  return (
    <>
      {defaultFile && (
        <Tooltip title="Download planilha padrão para carga">
          <IconButton size="small" color="secondary" href={defaultFile} target="_blank" download>
            <Download fontSize="small" />
          </IconButton>
        </Tooltip>
      )}
      <Tooltip title="Detalhes da carga">
        <IconButton size="small" color="secondary" onClick={() => setOpenInfo(true)}>
          <Help fontSize="small" />
        </IconButton>
      </Tooltip>
      <InfoDialog open={openInfo} title={`Detalhes da carga: ${title}`} onClose={() => setOpenInfo(false)}>
        <ColumnHelp required={required} />
        {additionalInformation && (
          <>
            <Typography variant="subtitle2" component="h3" sx={{ mt: 2 }}>
              Detalhes da carga:
            </Typography>
            <Typography variant="body2">{additionalInformation}</Typography>
          </>
        )}
      </InfoDialog>
    </>
  );
}
