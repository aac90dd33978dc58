/*
 * Asks the customer to confirm the change of plan that a seller has proposed. Yes leads on to the
 * payment page; no shows a farewell in the same place, from which the customer can return to the
 * question. The activation comes from `useVisit`, so the screen must stand within its context.
 */
import { Button, Typography } from "@mui/material";
import { useRouter } from "@trevon/core";
import { useState } from "react";
import { Choice, Column, Title } from "./ActivationFrame";
import { useVisit } from "./visit";

export function ActivationConfirmScreen() {
  const router = useRouter();
  const { act, seller, path } = useVisit();
  // Kept in this component alone: nothing is sent to the backend, and a reload asks the question
  // again.
  const [isDeclined, setIsDeclined] = useState(false);
  const handleNo = () => {
    // The farewell is set before the step back, so it shows wherever there is no page to return
    // to.
    setIsDeclined(true);
    // Behind a link from an SMS lies an empty tab, or nothing.
    if (document.referrer) window.history.back();
  };
  return (
    <Column>
      <Title>
        Olá, <b>{act.name}!</b>
      </Title>
      {isDeclined ? (
        <>
          <Typography role="status">
            Tudo bem, você não precisa fazer mais nada. Pode fechar esta página.
          </Typography>
          <Button variant="outlined" onClick={() => setIsDeclined(false)}>
            Voltar
          </Button>
        </>
      ) : (
        <>
          <Typography variant="body2" color="textSecondary">
            Nessa quarentena nosso time está em Home Office mas disposto e pensando em alternativas para
            oferecer mais internet e pacote de ligações para que você possa ter um período com sua família e
            amigos curtindo filmes, séries, redes sociais e até mesmo novos cursos pela internet.
          </Typography>
          <Typography sx={{ my: 1 }}>
            O vendedor <b>{seller?.name}</b> direcionou a migração do seu plano para{" "}
            <b>{act.itgActivationProduct?.name}</b>. Você confirma esta ação?
          </Typography>
          <Choice no="Não" onNo={handleNo} yes="Sim, confirmo" onYes={() => router.push(`${path}/payment`)} />
        </>
      )}
    </Column>
  );
}
