/*
 * Opens the award named in the address, lets the participant pick a fixed value or type one, and
 * leads to the confirmation page. openAward finds the award, then AwardOptions first settles
 * whether the page may be seen at all, by redirect or by notice, and only then draws the values.
 * On the press of the footer the balance is fetched and confirmationPath either gives the next
 * address or throws the text that explains the refusal.
 */
import { Box, Typography } from "@mui/material";
import { AccountStore, ResourceLoader, UserStore, useLoad, useParams, useRouter } from "@trevon/core";
import { RestingFields } from "components";
import {
  AlertDialog,
  EmptyMessage,
  Favorite,
  FooterBar,
  Loaded,
  RichText,
  StdPicture,
  useAction,
} from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { type AwardRecord, awardUsersStore, enabledAwardGroupsStore, enabledAwardsStore } from "stores";
import { blocksOptions } from "../registration";
import { Section } from "../Section";
import { Sheet } from "../Sheet";
import { awardTap } from "../useAwardTap";
import { useRedirect } from "../useRedirect";
import { AmountBox } from "./AmountBox";
import { confirmationPath, OPEN_VALUE, readReais } from "./choice";
import { OptionList } from "./OptionList";

/** One award, and which of its values the participant wants. */
export function AwardOptionScreen() {
  const awardId = Number(useParams().id);
  const load = useLoad(() => openAward(awardId), [awardId]);
  return (
    <Loaded load={load}>
      {(award) => (award ? <AwardOptions award={award} /> : <EmptyMessage content="Prêmio não encontrado" />)}
    </Loaded>
  );
}

/** Only what the catalogue offers can be opened. It stays the working award for the confirmation. */
async function openAward(id: number) {
  // A function and not a value, because it runs a second time after the fetch and has to read
  // availableResult anew.
  const find = () =>
    enabledAwardGroupsStore.availableResult
      .flatMap((group) => group.g("awards") ?? [])
      .find((award) => award.id === id);
  // An award that is held and not paused opens without a request; one that is unknown or paused
  // waits for the groups to be fetched.
  const held = find();
  // The pause may be over.
  const award = held && !held.paused ? held : await enabledAwardGroupsStore.available().then(find);
  // Without a match the working award is left as it was, and the undefined result becomes the
  // empty message.
  if (award) enabledAwardsStore.init(award);
  return award;
}

const AwardOptions = observer(function AwardOptions({ award }: { award: AwardRecord }) {
  const router = useRouter();
  const { run, busy, isPressed, dialogs } = useAction();
  const [selectedOption, setSelectedOption] = useState<string | null>(null);
  // Kept here and not in AmountBox, which is unmounted when a fixed value is picked: the typed
  // amount is still there on the way back to the open one.
  const [customValue, setCustomValue] = useState("");
  // Whoever comes from the home has not been where the favourites are loaded. After a write they may be others.
  useLoad(
    (isUnasked) => (isUnasked || awardUsersStore.myResult.length === 0 ? awardUsersStore.my() : undefined),
    [],
  );
  const { path, notice } = awardTap(award);
  // Missing registration goes before whatever awardTap says, even before its notice, since the
  // redirect is checked first.
  const page = blocksOptions() ? "/info-confirmation" : path;
  // For award 8 a path of "/award-list/8" is this very page, so nothing happens;
  // "/my-account/info-steps" leads away and nothing is drawn meanwhile. With a notice there is no
  // path and no redirect. As a hook it has to stay above the early returns.
  if (useRedirect(page !== `/award-list/${award.id}` && page)) return null;
  if (notice) return <AlertDialog open {...notice} onClose={() => router.replace("/award-list")} />;

  const handleConfirm = () =>
    run({
      // The balance is asked for at each press, so the check does not rest on the one shown. An
      // empty list of accounts leaves balance undefined, which confirmationPath refuses with a
      // text of its own.
      send: async () => {
        const [account] = await AccountStore.current().catch(() => {
          throw new Error("Ocorreu um erro. Por favor, tente novamente.");
        });
        const amount = readReais(customValue);
        return confirmationPath(award, { selectedOption, amount, balance: account?.currentBalance });
      },
      onSuccess: router.push,
    });
  return (
    <Sheet>
      <Typography component="h2" variant="h6">
        {award.name}
      </Typography>
      <Box sx={{ position: "relative", px: 6, py: 2, border: 1, borderColor: "divider", borderRadius: 1 }}>
        <Box sx={{ position: "absolute", top: 0, right: 0 }}>
          <Favorite awardId={award.id} disabled={UserStore.adminLogin} />
        </Box>
        <StdPicture
          src={ResourceLoader.load(award.picture)}
          alt={award.name}
          style={{ display: "block", width: "100%", height: 150, objectFit: "contain" }}
        />
      </Box>
      <Section title="Escolha o valor">
        <RestingFields rest={isPressed}>
          <OptionList award={award} selectedOption={selectedOption} onChange={setSelectedOption} />
          {selectedOption === OPEN_VALUE && (
            <AmountBox award={award} customValue={customValue} onChange={setCustomValue} />
          )}
        </RestingFields>
      </Section>
      {award.description && (
        <Section title="Descrição">
          <RichText>{award.description}</RichText>
        </Section>
      )}
      <FooterBar label="Próximo" busy={busy} disabled={UserStore.adminLogin} onClick={handleConfirm} />
      {dialogs}
    </Sheet>
  );
});
