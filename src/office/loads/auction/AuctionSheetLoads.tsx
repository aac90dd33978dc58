/*
 * Lets the user pick a kind of auction sheet, upload a file for it and send it for checking. The
 * list holds the chosen kind and mounts the dialog only while there is one; the dialog holds the
 * uploaded file. Sending passes the file name and the type of the sheet to the store, and the
 * answer comes back as a notice.
 */
import { Avatar, Button, List, ListItemAvatar, ListItemButton, ListItemText } from "@mui/material";
import { UserStore } from "@trevon/core";
import { Center, ColumnHelp, Dropfile, FormSection, ModalBusy } from "components";
import { Dialog, RichText, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { brevaltoStore } from "stores";
import { type AuctionSheet, auctionSheets } from "./auctionSheets";

const notice = (title: string, text: string) => ({ title, message: <RichText>{text}</RichText> });
const report = (answer?: { message?: string }) => answer?.message && <RichText>{answer.message}</RichText>;

/** Feeds the auction room with users, auctions and points. */
export function AuctionSheetLoads() {
  // Null means that no dialog is open. Closing unmounts the dialog, and its file goes with it, so
  // the next kind starts empty.
  const [chosen, setChosen] = useState<AuctionSheet | null>(null);
  return (
    <Center>
      <FormSection title="Planilhas Brevalto" subtitle="Escolha abaixo qual planilha deseja realizar carga">
        <List component="nav" disablePadding>
          {auctionSheets.map((sheet) => (
            <ListItemButton key={sheet.type} sx={{ borderRadius: 1 }} onClick={() => setChosen(sheet)}>
              <ListItemAvatar>
                <Avatar sx={{ color: "secondary.main", bgcolor: "grey.100" }}>
                  <sheet.Icon />
                </Avatar>
              </ListItemAvatar>
              <ListItemText primary={sheet.title} secondary={sheet.subtitle} />
            </ListItemButton>
          ))}
        </List>
      </FormSection>
      {chosen && <LoadDialog sheet={chosen} onClose={() => setChosen(null)} />}
    </Center>
  );
}

/**
 * An observer, so that it can redraw when the observable state it reads from the stores changes,
 * such as a running verify.
 */
const LoadDialog = observer(function LoadDialog({
  sheet,
  onClose,
}: {
  sheet: AuctionSheet;
  onClose: () => void;
}) {
  const { type, title, subtitle, required, optional } = sheet;
  const [file, setFile] = useState<string | null>(null);
  const { run, isSending, dialogs } = useAction(title, { report });
  // Success is told only if the answer has a message; a failure is always told. Neither clears the
  // file, so the same one can be sent again.
  const verify = (filename: string) =>
    run({
      send: () => brevaltoStore.verify(filename, type),
      success: (answer) => (answer?.message ? notice("Sucesso!", answer.message) : undefined),
      failure: (message) => notice("Ops!", message),
    });

  // The load button appears only once an upload has given a file name, and is disabled while the
  // store is writing a verify.
  const actions = (
    <>
      <Button color="inherit" onClick={onClose}>
        Fechar
      </Button>
      {file && (
        <Button variant="outlined" disabled={brevaltoStore.isWriting("verify")} onClick={() => verify(file)}>
          Carregar
        </Button>
      )}
    </>
  );
  return (
    <>
      <Dialog open fullWidth maxWidth="md" aria-label={title} actions={actions} onClose={onClose}>
        <FormSection
          paper={false}
          padding={false}
          title={title}
          subtitle={subtitle}
          extra={<ColumnHelp required={required} optional={optional} />}
        >
          <Dropfile sheetOnly value={file} disabled={UserStore.adminLogin} onUploadFinish={setFile} />
        </FormSection>
      </Dialog>
      <ModalBusy busy={isSending} />
      {dialogs}
    </>
  );
});
