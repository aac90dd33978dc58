/*
 * Collects a code in one text field and hands it on only once readBill has turned it into a bill.
 * Typed and scanned codes take the same path, and a refusal ends up as the error below the field.
 * Where the phone shell offers a scanner, it opens once by itself and again on the button.
 */
import QrCodeScanner from "@mui/icons-material/QrCodeScanner";
import { IconButton, Stack } from "@mui/material";
import { failureMessage, phoneShell, type ScanOptions } from "@trevon/core";
import { Button, TextField } from "draft";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { lineFromBarcode } from "shared/rewards/billLines";
import { type Bill, MaskBillLine, readBill } from "./bill";

const scanOptions: ScanOptions = {
  prompt: "Coloque o código de barras na área especificada",
  orientation: "landscape",
  torchButton: true,
  keepHistory: true,
  resultTime: 500,
  animations: false,
  beep: false,
};

/** Takes the code of a bill: typed, pasted, or read by the scanner of the phone. */
export function BilletEntry({ onAccept }: { onAccept: (bill: Bill) => void }) {
  const { scan } = phoneShell();
  const [code, setCode] = useState("");
  const [error, setError] = useState("");

  const handleChange = (text: string) => {
    setCode(text);
    setError("");
  };
  const testCode = (text: string) => {
    try {
      // readBill throws its refusal as an error with the text for the payer, so onAccept is not
      // reached with a bill that cannot be paid.
      onAccept(readBill(text));
    } catch (objection) {
      setError(failureMessage(objection));
    }
  };
  const handleScan = async () => {
    // Without a scanner, or after a failed scan, which is only logged, this gives undefined, and
    // the field keeps what it had.
    const barcode = await scan?.(scanOptions).catch(console.error);
    if (!barcode) return;
    const line = lineFromBarcode(barcode);
    // The line goes into the field before the test, so a refused one can still be corrected there.
    // The order matters, since handleChange also clears the error that testCode may set.
    handleChange(line);
    // The line is passed along because the state `code` still holds the old text until the next
    // render.
    testCode(line);
  };

  const hasScanned = useRef(false);
  const scanOnce = useEffectEvent(() => {
    // React's Strict Mode runs effects twice in development; the ref outlives that and keeps the
    // scanner from opening a second time.
    if (!hasScanned.current) handleScan();
    hasScanned.current = true;
  });
  useEffect(() => scanOnce(), []);

  const scanButton = scan && (
    <IconButton color="secondary" aria-label="Ler código de barras" onClick={handleScan}>
      <QrCodeScanner />
    </IconButton>
  );
  return (
    <Stack spacing={2}>
      <TextField
        label="Código do boleto"
        placeholder="Código do boleto"
        autoComplete="off"
        mask={MaskBillLine}
        value={code}
        onChange={handleChange}
        error={error !== ""}
        helperText={error}
        slotProps={{ input: { endAdornment: scanButton, sx: { fontSize: 20 } } }}
      />
      <Button fullWidth onClick={() => testCode(code)}>
        Continuar
      </Button>
    </Stack>
  );
}
