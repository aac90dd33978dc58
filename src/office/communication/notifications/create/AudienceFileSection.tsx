/*
 * Takes a spreadsheet as the audience of a notification and offers example sheets to start from.
 * The upload goes to the draft's onUploadFinishAudience, and the draft's file entry brings back
 * loading and error, which this section only displays. While a file is being read the field is
 * disabled, so a second one cannot be dropped in between.
 */
import Download from "@mui/icons-material/FileDownloadOutlined";
import { Button, CircularProgress, ListItemIcon, Menu, MenuItem, Typography } from "@mui/material";
import { Dropfile, FormSection } from "components";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { PickerProps } from "./notificationAudiencePickers";

/**
 * The sheet is the file name under /defaultFile and the name is what the user's download is
 * called: modelUser.xlsx is saved as Modelo_de_Usuario.xlsx.
 */
const templates = [
  { label: "Modelo de Usuário", name: "Modelo_de_Usuario", sheet: "modelUser" },
  { label: "Modelo de Rede", name: "Modelo_de_Rede", sheet: "modelMerchant" },
  { label: "Modelo de Loja", name: "Modelo_de_Loja", sheet: "modelStore" },
];

export const AudienceFileSection = observer(function AudienceFileSection({ draft }: PickerProps) {
  // Serves as both position and open flag of the menu: the clicked button opens it, null closes
  // it.
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  // Read during render of the observer, so that a change of either shows here.
  const { file, realm } = draft;
  return (
    <FormSection
      title="Carga de arquivo"
      subtitle="Pode ser baixados modelos para cargas de Usuário, Rede e Loja"
      rightTitle={
        <Button
          variant="outlined"
          aria-haspopup="menu"
          onClick={({ currentTarget }) => setAnchor(currentTarget)}
        >
          Exemplos de carga
        </Button>
      }
    >
      {file?.loading && (
        <Typography role="status">
          Carregando.. <CircularProgress size={14} />
        </Typography>
      )}
      <Dropfile
        // A sheet is read for one app: another app begins with an empty field.
        key={realm}
        sheetOnly
        label="Arquivo"
        error={file?.error}
        disabled={file?.loading}
        onUploadFinish={draft.onUploadFinishAudience}
      />
      <Menu open={anchor !== null} anchorEl={anchor} onClose={() => setAnchor(null)}>
        {templates.map(({ label, name, sheet }) => (
          <MenuItem
            key={sheet}
            component="a"
            href={`/defaultFile/${sheet}.xlsx`}
            download={`${name}.xlsx`}
            onClick={() => setAnchor(null)}
          >
            <ListItemIcon>
              <Download />
            </ListItemIcon>
            {label}
          </MenuItem>
        ))}
      </Menu>
    </FormSection>
  );
});
