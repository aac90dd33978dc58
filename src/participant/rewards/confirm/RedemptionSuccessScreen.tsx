/*
 * Tells the participant that the exchange went through and within how many days the award comes.
 * It loads and checks nothing itself; its one button leads to the start page.
 */
import { Typography } from "@mui/material";
import { useRouter } from "@trevon/core";
import { FooterBar } from "draft";
import { Sheet } from "../Sheet";

export function RedemptionSuccessScreen() {
  const router = useRouter();
  return (
    <Sheet>
      <Typography component="h2" variant="h4" align="center" sx={{ pt: 6, fontWeight: 700 }}>
        Sucesso!
      </Typography>
      <Typography align="center">
        Troca realizada com sucesso, você receberá seu prêmio em até 3 dias úteis
      </Typography>
      <FooterBar label="Finalizar" onClick={() => router.push("/")} />
    </Sheet>
  );
}
