/*
 * Shows the prize of a confirmed plan to a customer who opens its link. The identifier in the
 * address is handed to the store, and `FromLink` passes the loaded prize on to the page. A prize
 * with a code is drawn as a voucher with instructions and receipt; one without a code gives an
 * apology and asks the customer to come back later.
 */
import { Box, Divider, Stack, Typography } from "@mui/material";
import { ResourceLoader, useParams } from "@trevon/core";
import { RichText } from "draft";
import type { ReactNode } from "react";
import { voucherEmail } from "shared/settings";
import { activationIntegrationsStore, type PrizeVoucher } from "stores";
import { Column, Title } from "./ActivationFrame";
import { FromLink } from "./FromLink";

export function ActivationPrizeScreen({ logo }: { logo: string }) {
  // The route `prize/:uuid` fills it in; the default only keeps the type a string.
  const { uuid = "" } = useParams();
  // This page stands outside `Activation`, so there is no visit to read from and it loads its own
  // data.
  return (
    <FromLink request={() => activationIntegrationsStore.getPrize(uuid)}>
      {(prize) => (
        <Column>
          <Title>
            <b>Seu plano Vek foi confirmado!</b>
          </Title>
          {prize.voucherCode ? (
            <Voucher prize={prize} logo={logo} />
          ) : (
            <Typography>
              Nos desculpe, tivemos dificuldade ao gerar seu prêmio, tente acessar o link novamente em algumas
              horas.{voucherEmail && ` Se o problema persistir, envie um e-mail para ${voucherEmail}.`}
            </Typography>
          )}
        </Column>
      )}
    </FromLink>
  );
}

/**
 * Drawn only for a prize that has a `voucherCode`. The other parts may be missing: picture,
 * password and e-mail are left out when empty, and without `voucherData` the receipt has no rows.
 */
function Voucher({ prize, logo }: { prize: PrizeVoucher; logo: string }) {
  // A `password` changes the label of the code as well: with one, the two lines read "Cartão:" and
  // "Senha:"; without one, the code stands alone and unlabelled.
  const { voucher, voucherCode, password, voucherPicture, instructions, voucherData } = prize;
  return (
    <>
      <Typography align="center">Aqui está o seu prêmio:</Typography>
      <Stack direction="row" sx={{ gap: 2, alignItems: "center", justifyContent: "center" }}>
        {voucherPicture && <img src={ResourceLoader.load(voucherPicture)} alt="" width={85} />}
        <div>
          <b>{voucher}</b>
          <Code label={password && "Cartão:"}>{voucherCode}</Code>
          {password && <Code label="Senha:">{password}</Code>}
        </div>
      </Stack>
      <Heading>Como resgatar o seu prêmio</Heading>
      <RichText>{instructions}</RichText>
      <Heading>Comprovante de resgate</Heading>
      {voucherData?.map(({ name, value }, position) => (
        <Stack key={position} direction="row" sx={{ gap: 2, justifyContent: "space-between" }}>
          <Typography color="textSecondary">{name}</Typography>
          <Typography align="right">{value}</Typography>
        </Stack>
      ))}
      <Divider />
      {voucherEmail && (
        <Typography variant="body2" align="center">
          Em caso de dúvidas ou qualquer problema com o voucher, entre em contato conosco pelo e-mail{" "}
          <b>{voucherEmail}</b>
        </Typography>
      )}
      <Box component="img" src={logo} alt="Lumora" sx={{ width: 100, alignSelf: "center" }} />
    </>
  );
}

/**
 * A long code has no spaces to break at, so it may wrap anywhere instead of running off a narrow
 * screen. The upper case is mere style: the text in the document keeps the case it came in.
 */
const Code = ({ label, children }: { label?: ReactNode; children: ReactNode }) => (
  <Typography sx={{ overflowWrap: "anywhere" }}>
    {label} <span style={{ textTransform: "uppercase" }}>{children}</span>
  </Typography>
);

/**
 * Brings its own line above, so a section needs no divider before its heading.
 */
const Heading = ({ children }: { children: string }) => (
  <>
    <Divider />
    <Typography component="h2" sx={{ fontWeight: 700 }}>
      {children}
    </Typography>
  </>
);
