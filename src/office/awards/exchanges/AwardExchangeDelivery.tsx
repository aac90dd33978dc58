/*
 * Loads one redemption by the id in the route and lets it be delivered, or cancelled with its
 * points returned. The label worked out from the exchange steers both the form and the write: with
 * a label the delivery is only confirmed, without one the typed voucher and PIN are sent. Delivery
 * and chargeback run through the same action, which draws the question and the outcome in its
 * dialogs and is given the same way of closing the page.
 */
import { Box, Skeleton, Stack } from "@mui/material";
import { Form, figure, type Id, type ScreenProps, UserStore, useLoad, useRouter } from "@trevon/core";
import { Center, DetailLine, DetailLines, FormSection, RecordPage } from "components";
import { Button, Loaded, TextField, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import {
  type AwardExchange,
  awardExchangesStore,
  CONE_AWARD_ID,
  CUSTOM_DELIVERY_AWARD_ID,
  contactDataStore,
} from "stores";
import { chargebackTexts, deliveryTexts } from "./delivery";

/** Where a redemption is completed, or cancelled. */
export function AwardExchangeDelivery({ match }: ScreenProps) {
  return (
    <RecordPage store={awardExchangesStore} id={match.params.id} fresh>
      {(exchange) => <DeliveryForm exchange={exchange.attributes} />}
    </RecordPage>
  );
}

/**
 * An observer, because the buttons depend on store state read while drawing: a write that starts
 * or ends elsewhere has to redraw them.
 */
const DeliveryForm = observer(function DeliveryForm({ exchange }: { exchange: AwardExchange }) {
  const { id, user, awardOption, customExchange, awardStatus, inputDetail } = exchange;
  const router = useRouter();
  const action = useAction();
  // Kept in the form and not cleared by a send, so that a refused voucher can be sent again
  // without typing it anew.
  const [voucher, setVoucher] = useState("");
  const [pin, setPin] = useState("");

  // The option is asked first, then the participant's own value. The empty object leaves both
  // undefined when the exchange carries neither, instead of failing here.
  const { award, price } = awardOption ?? customExchange ?? {};
  // The postal code decides, not the presence of input details: details without one count as not
  // posted.
  const isPosted = Boolean(inputDetail?.postalCode);
  const isCone = awardOption?.award?.id === CONE_AWARD_ID;
  const isCustomDelivery = customExchange?.awardId === CUSTOM_DELIVERY_AWARD_ID;
  // The order matters: a cone with a postal code is confirmed for the address, and only one
  // without it reads "Confirmar envio". When no case holds the result is false, which shows the
  // voucher fields and makes the submit send a voucher.
  const confirmLabel =
    (isPosted && "Confirmar envio para o endereço") ||
    (isCone && "Confirmar envio") ||
    (isCustomDelivery && "Enviar confirmação da entrega do prêmio");

  const onClose = () => {
    awardExchangesStore.clean();
    router.pushBack();
  };
  const handleSubmit = () =>
    action.run({
      ...deliveryTexts,
      // A confirmation takes a list of ids, here a list of one, and carries no codes. A voucher
      // goes out for a single id, with an empty text as PIN when none was typed, since only the
      // voucher is required.
      send: () =>
        confirmLabel
          ? awardExchangesStore.confirmDelivery([id])
          : awardExchangesStore.sendVoucher(id, voucher, pin),
      onClose,
    });
  const handleChargeback = () =>
    action.run({ ...chargebackTexts, send: () => awardExchangesStore.chargeback(id), onClose });

  // The action covers only what this form has started. The store is asked as well, so that another
  // write of exchanges also holds back both buttons.
  const disabled = action.busy || awardExchangesStore.isWriting() || UserStore.adminLogin;
  return (
    <Center>
      <Form onSubmit={handleSubmit}>
        <FormSection title={isCustomDelivery ? "Enviar prêmio" : "Enviar voucher"}>
          <Box sx={{ display: "grid", gap: 2, gridTemplateColumns: { sm: "1fr 1fr" } }}>
            <DetailLines>
              <DetailLine label="ID:" value={id} />
              <DetailLine label="Usuário:" value={user?.name} />
              <DetailLine label="Telefone:" value={user?.mobile} />
              <DetailLine label="CPF:" value={user?.cpf} />
              <DetailLine label="E-mail:" value={user?.email} />
              <DetailLine label="Input:" value={exchange.input} />
              <DetailLine label="Prêmio:" value={award?.name} />
              <DetailLine label="Valor:" value={awardOption?.option ?? figure(customExchange?.value)} />
              <DetailLine label="Pontos:" value={`${figure(price)} pts`} />
              <DetailLine label="Status:" value={awardStatus?.description} />
            </DetailLines>
            <div>{isPosted && inputDetail?.id && <Address id={inputDetail.id} />}</div>
          </Box>
          {!confirmLabel && (
            <Stack direction="row" spacing={2}>
              <TextField label="Voucher" required autoComplete="off" value={voucher} onChange={setVoucher} />
              <TextField label="PIN" autoComplete="off" value={pin} onChange={setPin} />
            </Stack>
          )}
          <Stack direction="row" spacing={2} sx={{ justifyContent: "space-between" }}>
            <Button type="submit" disabled={disabled}>
              {confirmLabel || "Enviar Voucher"}
            </Button>
            <Button variant="outlined" disabled={disabled} onClick={handleChargeback}>
              Estornar Pedido
            </Button>
          </Stack>
        </FormSection>
      </Form>
      {action.dialogs}
    </Center>
  );
});

function Address({ id }: { id: Id }) {
  // Loaded in a component of its own, so that the request is made only for a posted award and the
  // hook is never called conditionally. Another id loads again.
  const address = useLoad(() => contactDataStore.find(id), [id]);
  return (
    <Loaded load={address} placeholder={<Skeleton variant="rounded" height={196} />}>
      {(found) => (
        <DetailLines>
          <DetailLine label="CEP:" value={found.g("postalCode")} />
          <DetailLine label="Logradouro:" value={found.g("address")} />
          <DetailLine label="Número:" value={found.g("addressNumber")} />
          <DetailLine label="Complemento:" value={found.g("addressDetail")} />
          <DetailLine label="Bairro:" value={found.g("district")} />
          <DetailLine label="Cidade:" value={found.g("city.name")} />
          <DetailLine label="Estado:" value={found.g("city.state.name")} />
        </DetailLines>
      )}
    </Loaded>
  );
}
