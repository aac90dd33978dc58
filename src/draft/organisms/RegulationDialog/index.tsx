import { Button } from "@mui/material";
import { openOutside } from "@trevon/core";
import RichText from "draft/atoms/RichText";
import InfoDialog from "draft/molecules/InfoDialog";
import { regulationFile } from "shared/campaign/regulation";
import { makeStyles } from "tss-react/mui";
import PdfDocument from "../PdfDocument";

interface Props {
  open: boolean;
  /** The storage key of a PDF, or HTML text. */
  rule?: string | null;
  onClose: () => void;
}

// The pages need the whole width of a phone.
const useStyles = makeStyles()({ pages: { "&&": { padding: 0 } } });

/** The rules of a campaign, to be read again. */
export default function RegulationDialog({ open, rule, onClose }: Props) {
  const { classes } = useStyles();
  const file = regulationFile(rule);
  return (
    <InfoDialog
      open={open}
      title="Regulamento"
      maxWidth={false}
      sx={{ "& .MuiDialog-paper": { maxWidth: 800 } }}
      contentClass={file && classes.pages}
      onClose={onClose}
      actions={file && <Button onClick={() => openOutside(file)}>Baixar PDF</Button>}
    >
      {file ? <PdfDocument file={file} /> : <RichText>{rule}</RichText>}
    </InfoDialog>
  );
}
