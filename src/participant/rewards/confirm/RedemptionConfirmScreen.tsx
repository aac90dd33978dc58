/*
 * Turns the address of a chosen award into a form for its delivery data and a button that starts
 * the redemption. Loading puts a fresh exchange into the store as the working model and at the
 * same time looks up the award and option; only when both are there does the confirmation appear.
 * From then on the form writes into that exchange, while a Redemption object holds the step and
 * the dialogs follow it. Leaving the page takes the working model away and cancels what has not
 * been sent.
 */
import { type Model, PageLoading, UserStore, useLoad, useParams, useRouter } from "@trevon/core";
import { EmptyMessage, FooterBar, Loaded } from "draft";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { onEnter } from "shared/onEnter";
import {
  AWARD_STATUS,
  type AwardExchange,
  type AwardOption,
  type AwardRecord,
  awardExchangesStore,
  awardOptionsStore,
  enabledAwardsStore,
} from "stores";
import { deliveryKind } from "../delivery/kinds";
import { Sheet } from "../Sheet";
import { Redemption } from "./Redemption";
import { RedemptionDialogs } from "./RedemptionDialogs";

/** The last page of a redemption: where the award goes, and who asks for it. */
export const RedemptionConfirmScreen = observer(function RedemptionConfirmScreen() {
  const { awardId, awardOptionId, value } = useParams();
  const load = useLoad(
    () => {
      // The parts of an address are texts. One that is no number becomes NaN here and is turned
      // down in findChoice.
      const chosen = {
        awardId: Number(awardId),
        awardOptionId: awardOptionId ? Number(awardOptionId) : null,
        customValue: value ? Number(value) : null,
      };
      awardExchangesStore.init({ ...chosen, awardStatusId: AWARD_STATUS.new, inputDetail: {} });
      return findChoice(chosen);
    },
    [awardId, awardOptionId, value],
    () => awardExchangesStore.assign({ workingModel: null }),
    { isEdited: true },
  );
  const exchange = awardExchangesStore.workingModel;
  return (
    <Loaded load={load}>
      {(choice) =>
        choice ? (
          exchange && <Confirmation {...choice} exchange={exchange} />
        ) : (
          <EmptyMessage content="Prêmio não encontrado" />
        )
      }
    </Loaded>
  );
});

interface Choice {
  award: AwardRecord;
  option: Partial<AwardOption>;
}

/** Null for an address whose parts do not belong together. */
async function findChoice({
  awardId,
  awardOptionId,
  customValue,
}: Pick<AwardExchange, "awardId" | "awardOptionId" | "customValue">): Promise<Choice | null> {
  // An option id wins over a free value. Without either the amount is 0, which the next check
  // refuses.
  const amount = awardOptionId ?? customValue ?? 0;
  // Award 14 with the value 1000 passes; 0, -5, 12.5 or NaN end here, before anything is
  // requested.
  if (![awardId, amount].every((number) => Number.isInteger(number) && number > 0)) return null;
  // After the back button the working award is another one.
  const held = enabledAwardsStore.workingModel;
  const [award, option] = await Promise.all([
    held?.id === awardId && held.has("awardInput") ? held : enabledAwardsStore.open(awardId),
    awardOptionId
      ? (awardOptionsStore.get(awardOptionId) ?? awardOptionsStore.find(awardOptionId))
      : undefined,
  ]);
  // The award's id may stand on the option itself or on its nested award. A free value has no
  // option and skips this test.
  if (option && (option.g("awardId") ?? option.g("award.id")) !== awardId) return null;
  return { award: award.toJS(), option: option?.toJS() ?? {} };
}

const Confirmation = observer(function Confirmation({
  award,
  option,
  exchange,
}: Choice & { exchange: Model<AwardExchange> }) {
  const router = useRouter();
  // Made once per mounted page. A new object on a later render would lose the step and the SMS
  // under way.
  const [redemption] = useState(() => new Redemption(exchange));
  // On leaving, this stops the SMS timer and clears the password, but an exchange already being
  // sent goes on.
  useEffect(() => redemption.cancel, [redemption]);

  const { Input, hasData } = deliveryKind(award);
  // Kinds without hasData need nothing from the profile. For the others the logged user must have
  // the data, or only the way back is offered.
  const showSave = !hasData || Boolean(UserStore.logged && hasData(UserStore.logged));
  const isSending = redemption.step === "sending";
  return (
    <Sheet>
      {isSending && <PageLoading />}
      {/* Only hidden: what was typed is needed again when the sending fails. */}
      <div hidden={isSending}>
        <Input
          model={exchange}
          option={option}
          awardId={String(award.id)}
          awardName={award.name}
          showSave={showSave}
          onChangeValidationState={redemption.handleValidation}
          onKeyPress={onEnter(() => showSave && !UserStore.adminLogin && redemption.begin())}
        />
      </div>
      {showSave ? (
        <FooterBar
          id="recaptcha-button"
          label="Confirmar troca"
          busy={isSending || awardExchangesStore.isWriting("custom")}
          disabled={!redemption.isValid || UserStore.adminLogin}
          onClick={redemption.begin}
        />
      ) : (
        <FooterBar noPrimaryAction label="Voltar" onClick={() => router.push(`/award-list/${award.id}`)} />
      )}
      <RedemptionDialogs redemption={redemption} />
    </Sheet>
  );
});
