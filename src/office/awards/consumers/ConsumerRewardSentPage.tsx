/*
 * Confirms that a prize request was made and offers the way back. It is given nothing about the
 * request and reads nothing of it, so the text is the same for any prize and also appears when the
 * address is opened directly.
 */
import Mail from "@mui/icons-material/MarkEmailReadOutlined";
import { Stack, Typography } from "@mui/material";
import { useRouter } from "@trevon/core";
import { Button } from "draft";

export function ConsumerRewardSentPage() {
  const router = useRouter();
  return (
    <Stack spacing={3} sx={{ alignItems: "center", maxWidth: 350, mx: "auto", py: 8, textAlign: "center" }}>
      <Typography variant="h3" component="h2" sx={{ fontWeight: 300 }}>
        Tudo certo!
      </Typography>
      <Typography>Solicitação de prêmio realizada com sucesso!</Typography>
      <Mail color="success" sx={{ fontSize: 56 }} />
      <Typography sx={{ fontWeight: 700 }}>
        Você receberá um e-mail ou SMS nos próximos minutos com o código e as instruções para realizão do
        resgate.
      </Typography>
      <Button onClick={router.pushBack}>Voltar</Button>
    </Stack>
  );
}
