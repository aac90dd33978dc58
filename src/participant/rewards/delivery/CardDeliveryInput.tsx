/*
 * Lets the participant pick which card receives the award. The store validates the award and then
 * holds the cards that fit, while the load's own answer carries only the reason why there are
 * none. Picking a card writes its id into the exchange and reports the input as valid.
 */
import { RadioGroup, Stack, Typography } from "@mui/material";
import { detailsOf, useLoad } from "@trevon/core";
import { Loaded, NoInfoMessage, Radio } from "draft";
import { observer } from "mobx-react-lite";
import { type UserCard, userCardsStore } from "stores";
import type { DeliveryProps } from "./delivery";

export const CardDeliveryInput = observer(function CardDeliveryInput({
  model,
  awardId,
  onChangeValidationState,
  onKeyPress,
}: DeliveryProps) {
  // Success gives an empty answer, as the cards are read from the store below. whyNone turns a 404
  // into its message, and whatever it throws again leaves the promise rejected. Another awardId
  // validates anew.
  const load = useLoad(() => userCardsStore.validate(awardId).then(() => "", whyNone), [awardId]);
  const cards = userCardsStore.validateResult;
  // No further check is needed, because cards that are not enabled cannot be selected. The id is
  // kept as text, matching the String(card.id) of the radios.
  const handleChange = (_: unknown, input: string) => {
    model.set({ input });
    onChangeValidationState(true);
  };
  return (
    <Loaded load={load}>
      {cards.length === 0 ? (
        <NoInfoMessage
          message={
            <>
              <p>Não encontramos um cartão desbloqueado associado ao seu CPF.</p>
              <p>{load.answer}</p>
            </>
          }
        />
      ) : (
        <Stack spacing={1}>
          <Typography component="h2" variant="h6">
            Resgate no cartão
          </Typography>
          <Typography>Foram encontrados os seguintes cartões vínculados ao seu CPF.</Typography>
          <Typography>Em qual cartão deverá ser feita a recarga?</Typography>
          <RadioGroup
            aria-label="Cartão"
            value={model.g("input") ?? null}
            onChange={handleChange}
            onKeyDown={onKeyPress}
            sx={{ "& label": { minHeight: 64 } }}
          >
            {cards.map((card, index) => (
              <Radio
                key={card.id}
                value={String(card.id)}
                label={cardLabel(card)}
                disabled={!card.enabled}
                divider={index > 0}
              />
            ))}
          </RadioGroup>
        </Stack>
      )}
    </Loaded>
  );
});

/** That no card fits is an answer; any other failure leaves open whether one does. */
function whyNone(failure: unknown) {
  const { statusCode, message } = detailsOf(failure);
  // Swallowing other failures would show the message that no card was found although, say after a
  // 500, nobody knows.
  if (statusCode !== 404) throw failure;
  return message;
}

/**
 * The || also replaces an empty description, so a disabled card does not stand there without a
 * reason.
 */
const cardLabel = ({ cardNumber, enabled, userCardStatus }: UserCard) => (
  <>
    <strong>{cardNumber}</strong>
    {!enabled && (
      <Typography component="div" variant="body2">
        {userCardStatus?.description || "Cartão desabilitado"}
      </Typography>
    )}
  </>
);
