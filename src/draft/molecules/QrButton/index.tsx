/*
 * A full-width outlined button with a large icon over its instruction. The caller's props can
 * replace the defaults, but `className` is taken out first and joined to the component's own
 * class, so the column layout stays.
 */
import QrCode from "@mui/icons-material/QrCode2";
import { Button, type ButtonProps } from "@mui/material";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()({
  root: { flexDirection: "column" },
  picture: { fontSize: 90 },
});

/** Opens the scanner for the code on an invoice. */
export default function QrButton({ className, ...others }: ButtonProps) {
  const { classes, cx } = useStyles();
  return (
    <Button variant="outlined" fullWidth {...others} className={cx(classes.root, className)}>
      <QrCode titleAccess="QR Code" className={classes.picture} />
      Escaneie aqui o QR Code da sua NFCe ou o código de barras da sua NFe
    </Button>
  );
}
