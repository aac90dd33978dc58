/*
 * Shows the registered e-mail, CPF or PIX key to which an award will go. Each component reads the
 * stored value, passes a destination to useDestination, or null when there is no value, and then
 * draws either the value or a message with the page where it is registered. Unlike the profile
 * inputs, these put the value itself into the destination.
 */
import { Button, Divider, Stack, Typography } from "@mui/material";
import { UserStore, useRouter } from "@trevon/core";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { NO_KEY, storedPixData } from "../pix/pixKey";
import { type DeliveryProps, useDestination } from "./delivery";
import { MissingData } from "./MissingData";

const CONTACT_DATA = "/my-account/my-data";

export const EmailDeliveryInput = observer(function EmailDeliveryInput(props: DeliveryProps) {
  const email = UserStore.logged?.email;
  // Called before the return below, so the hook also runs, with null, when no e-mail is stored.
  useDestination(props, email ? { input: email, inputDetail: { email } } : null);
  if (!email) return <MissingData message="Você ainda não cadastrou o seu e-mail." page={CONTACT_DATA} />;
  return (
    <Registered title="O prêmio será enviado para o e-mail cadastrado:" value={email}>
      Caso esse não seja seu e-mail, faça a alteração no menu "minha conta".
    </Registered>
  );
});

/**
 * Works as the e-mail input does, but the text also names the award, since the participant needs
 * an active account there under the same CPF.
 */
export const CpfDeliveryInput = observer(function CpfDeliveryInput(props: DeliveryProps) {
  const cpf = UserStore.logged?.cpf;
  useDestination(props, cpf ? { input: cpf, inputDetail: { cpf } } : null);
  if (!cpf) return <MissingData message="Você ainda não cadastrou o seu CPF." page={CONTACT_DATA} />;
  return (
    <Registered title="O prêmio será enviado para o cpf cadastrado:" value={cpf}>
      O resgate só será concluído se você possuir uma conta ativa no {props.awardName} cadastrada no seu CPF.
    </Registered>
  );
});

export const PixDeliveryInput = observer(function PixDeliveryInput(props: DeliveryProps) {
  const router = useRouter();
  const pixData = storedPixData();
  // A stored record may hold NO_KEY in place of a key. It is turned into undefined here, so that
  // the marker is neither shown nor used as a destination.
  const pixKey = pixData?.chave === NO_KEY ? undefined : pixData?.chave;
  // The detail holds the key twice, as pixKey and as chave within the stored record. The spread
  // comes last, so a pixKey property in that record would win.
  useDestination(props, pixKey ? { input: pixKey, inputDetail: { pixKey, ...pixData } } : null);
  return pixKey ? (
    <Stack spacing={1}>
      <Registered title="O prêmio será enviado para a chave PIX cadastrada:" value={pixKey}>
        Caso esse não seja a chave PIX correta, faça a alteração no menu lateral "PIX".
      </Registered>
      {/* Many realms do not have that menu. */}
      <Button onClick={() => router.push("/pix")} sx={{ alignSelf: "center" }}>
        Alterar Pix
      </Button>
    </Stack>
  ) : (
    <MissingData
      message='Não encontramos uma chave PIX cadastrada para envio da premiação. Por favor, acesse o menu lateral "PIX" e realize o cadastro.'
      page="/pix"
    />
  );
});

/**
 * Long keys and addresses have no spaces to break at; overflowWrap lets them wrap anywhere instead
 * of widening the layout.
 */
const Registered = ({ title, value, children }: { title: string; value?: string; children: ReactNode }) => (
  <Stack spacing={2} sx={{ textAlign: "center" }}>
    <Typography>{title}</Typography>
    <Typography component="p" variant="h6" sx={{ overflowWrap: "anywhere" }}>
      {value}
    </Typography>
    <Divider />
    <Typography variant="body2" color="textSecondary">
      {children}
    </Typography>
  </Stack>
);
