/*
 * Tells the customer that the change of plan is registered, and which call is still needed to
 * complete it.
 */
import PhoneInTalk from "@mui/icons-material/PhoneInTalk";
import { Stack, Typography } from "@mui/material";
import { Column, Title } from "./ActivationFrame";
import { useVisit } from "./visit";

export function ActivationDoneScreen() {
  // `Activation` shows this screen for any address below the activation once it is paid, so it
  // takes what it needs from the visit and nothing from the route.
  const { act } = useVisit();
  return (
    <Column width={350}>
      <Title>
        Tudo certo, <b>{act.name}!</b>
      </Title>
      <Typography>
        Registramos sua migração com sucesso! Para finalizar o processo precisamos que você:
      </Typography>
      <Stack direction="row" sx={{ gap: 2, alignItems: "center" }}>
        <PhoneInTalk color="primary" sx={{ fontSize: 35 }} />
        <Typography sx={{ fontWeight: 700 }}>
          Faça uma chamada de pelo menos 10 segundos para qualquer número e confirmaremos em nosso sistema a
          migração do plano.
        </Typography>
      </Stack>
      <Typography>
        Em até 48 horas após a chamada você receberá um SMS de confirmação da migração junto com o código de
        voucher do seu prêmio.
      </Typography>
    </Column>
  );
}
