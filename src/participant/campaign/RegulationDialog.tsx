import { Button } from "@mui/material";
import { openOutside } from "@trevon/core";
import { Dialog, PdfDocument, RichText } from "draft";
import { makeStyles } from "tss-react/mui";
import { regulationFile } from "../../draft/regulation";

interface Props {
  open: boolean;
  /** The storage key of a PDF, or HTML text. */
  rule?: string | null;
  onClose: () => void;
}

// The pages need the whole width of a phone.
const useStyles = makeStyles()({ pages: { "&&": { padding: 0 } } });

/** The rules of a campaign, to be read again. */
export function RegulationDialog({ open, rule, onClose }: Props) {
  const { classes } = useStyles();
  const file = regulationFile(rule);
  return (
    <Dialog
      open={open}
      title="Regulamento"
      fullWidth
      maxWidth="lg"
      contentClass={file && classes.pages}
      onClose={onClose}
      actions={
        <>
          {file && (
            <Button color="secondary" onClick={() => openOutside(file)}>
              Baixar PDF
            </Button>
          )}
          <Button autoFocus color="secondary" onClick={onClose}>
            Fechar
          </Button>
        </>
      }
    >
      {file ? <PdfDocument file={file} /> : <RichText>{rule}</RichText>}
    </Dialog>
  );
}
