import { phoneShell } from "@trevon/core";
import { useState } from "react";
import { ACCESS_KEY } from "./proofs";
import type { SaleRegistration } from "./useSaleRegistration";

/** Reads the access key of an invoice with the scanner of the phone, where there is one. */
export function useKeyScanner(onChange: SaleRegistration["handleChangeDetail"]) {
  const { scan } = phoneShell();
  const [scanError, setScanError] = useState<string | null>(null);

  const handleQr = async () => {
    try {
      const text = await scan!({
        prompt: "Coloque o Código QR da nota na área especificada",
        torchButton: true,
        keepHistory: true,
        resultTime: 500,
        animations: false,
        beep: false,
      });
      if (!text) return;
      // The code of a receipt holds the key inside an address.
      const [accessKey] = text.replace(/\s/g, "").match(ACCESS_KEY) ?? [];
      setScanError(accessKey ? null : "O código QR digitado não pertence a uma nota fiscal, tente novamente");
      if (accessKey) onChange({ target: { name: "accessKey", value: accessKey } });
    } catch (failure) {
      console.error(failure);
    }
  };
  return { handleQr: scan && handleQr, scanError, clearScanError: () => setScanError(null) };
}
