/*
 * Shows a Pix key in readable form above the bank, branch and account that belong to it, or a
 * single heading when the participant chose to do without Pix. It only draws what it is given, for
 * the summary as well as for the second step of the selection.
 */
import { Box, Stack, Typography } from "@mui/material";
import type { PixKey } from "stores";
import { keyText, NO_KEY } from "./pixKey";

interface Props {
  pixData: PixKey;
  title?: string;
}

/** A key with the bank account that stands behind it. */
export function PixKeyInfo({ pixData, title = "A chave Pix selecionada é:" }: Props) {
  const { chave, bankName, nrAgencia, nrConta } = pixData;
  // Has to come before keyText, which would take the letters of NO_KEY for an e-mail.
  if (chave === NO_KEY) {
    return (
      <Typography component="h2" variant="h6">
        Você escolheu não usar o Pix
      </Typography>
    );
  }
  // The order here is the order of the rows, and the labels serve as React keys, so they must
  // differ.
  const account = { "Banco:": bankName, "Agência:": nrAgencia, "Conta:": nrConta };
  return (
    <>
      <div>
        <Typography component="h2">{title}</Typography>
        <Typography component="p" variant="h6" sx={{ overflowWrap: "anywhere" }}>
          {keyText(chave)}
        </Typography>
      </div>
      <Stack spacing={0.5}>
        <Typography variant="body2">
          Verifique os dados bancários associados a chave Pix selecionada.
        </Typography>
        <Typography variant="body2" color="textSecondary">
          Os dados selecionados poderão ser alterados posteriomente.
        </Typography>
      </Stack>
      <Box component="dl" sx={{ p: 2, borderRadius: 1, bgcolor: "grey.100", display: "grid", gap: 1 }}>
        {Object.entries(account).map(([label, value]) => (
          <Box key={label} sx={{ display: "flex", justifyContent: "space-between", gap: 2 }}>
            <dt>{label}</dt>
            <Box component="dd" sx={{ m: 0, fontWeight: 700, textAlign: "right" }}>
              {value || "Não informado"}
            </Box>
          </Box>
        ))}
      </Box>
    </>
  );
}
