/*
 * Validates a network form, saves it and words the outcome, handing the page a submit function,
 * its flags and its dialogs. An edit is sent as soon as its name is filled in, while a creation
 * first asks the server whether its stores are linked elsewhere. Such conflicts make the first
 * action fail on purpose, and that failure starts a second action, which asks the user and then
 * sends the same fields without another check. Both actions share one set of outcome handlers, and
 * their dialogs must both be rendered for the question to appear.
 */
import { CnpjFormatter, isMisspelt, messageOr, useRouter } from "@trevon/core";
import { useAction } from "draft";
import { type MerchantRecord, merchantsStore, type StoreLinkConflict, storesStore } from "stores";
import { type Network, savedMessage, settleEnabled, NOTICE_TITLE as title } from "./network";

/**
 * The report without its null case, since it is rendered after a check that the answer carries
 * one.
 */
type StoreReport = NonNullable<MerchantRecord["resumeStore"]>;

const linkOf = ({ cnpj, merchantName }: StoreLinkConflict) => `CNPJ:${cnpj} Rede: ${merchantName}`;

/** Checks a network, asks before a new one takes stores from others, saves it and reports. */
export function useNetworkSave(network: Network, isCreation: boolean, onSaved: () => void) {
  const router = useRouter();
  // Without a store report this gives null or undefined, so the ?? in success falls back to the
  // plain saved message.
  const report = (answer?: MerchantRecord) =>
    answer?.resumeStore && <Report message={savedMessage(isCreation)} stores={answer.resumeStore} />;
  const saving = useAction(undefined, { report });
  const overwriting = useAction(undefined, { report });

  // Shared by the edit, the creation and the overwriting; only the creation replaces failure.
  const outcome = {
    success: (answer?: MerchantRecord) => ({ title, message: report(answer) ?? savedMessage(isCreation) }),
    failure: (message: string) => ({
      title,
      message: messageOr(message, "Falha ao durante a criação ou edição da rede."),
    }),
    onSuccess: onSaved,
    // The id is read on closing, not when the save starts, so it is the one the network has by
    // then. An edit does nothing here.
    onClose: () => isCreation && router.replaceSubpage(network.id),
  };

  const create = () => {
    // Taken before the check: whoever leaves the page meanwhile leaves an empty record behind.
    const fields = { ...network.toJS(), vinculateStores: true };
    // Both actions send this one snapshot, so the overwriting saves exactly the fields whose
    // conflicts were shown.
    const save = () => network.save(fields, { patch: false });
    // Filled by send and read by the failure handlers, which tell a refused link from any other
    // error by its length. Each creation starts with an empty list.
    let conflicts: StoreLinkConflict[] = [];
    saving.run({
      ...outcome,
      // One write with its check: whoever has left the page is told of failed writes only.
      send: () =>
        merchantsStore.asOneWrite("create", async () => {
          conflicts = await storesStore.checkStoresExists(fields.store ?? []);
          // Nothing is written when a conflict is found: the throw below ends the action before
          // save is reached.
          if (conflicts.length === 0) return save();
          const links = conflicts.map(linkOf).join("; ");
          throw new Error(
            `A rede "${fields.alternativeName}" não foi criada, pois há lojas vinculadas a outras: ${links}`,
          );
        }),
      // False for a conflict, because onFailure answers that case with a question.
      failure: (message) => conflicts.length === 0 && outcome.failure(message),
      onFailure: () => {
        if (conflicts.length === 0) return;
        const message = <LinkQuestion conflicts={conflicts} />;
        const question = { title, message, disagreeButtonMessage: "Cancelar", agreeButtonFocused: false };
        // The spread brings back the plain failure message, so an error after the user agrees is
        // reported and not asked about again.
        overwriting.run({ ...outcome, question, send: save });
      },
    });
  };

  // Each refusal returns before anything is sent. The checks on stores apply to creations only.
  const submit = () => {
    const refuse = (message: string) => saving.tell({ title, message });
    settleEnabled(network);
    if (!network.g("alternativeName")?.trim()) return refuse("Campo nome é obrigatório");
    if (!isCreation) return saving.run({ ...outcome, send: () => network.save(null, { patch: false }) });
    // Rows without a digit count as blank: ["", "--", "12AB"] leaves ["12AB"], which then goes on
    // to the spelling check.
    const store = network.g("store")?.filter((cnpj) => /\d/.test(cnpj)) ?? [];
    if (store.length === 0) return refuse("Informe pelo menos uma loja para a criação da rede.");
    const misspelt = store.find(isMisspelt);
    if (misspelt) return refuse(`Confira o CNPJ, que tem letras: ${CnpjFormatter(misspelt)}`);
    // Must come before create, which copies the fields from the network; otherwise the blank rows
    // would be sent too.
    network.set({ store });
    create();
  };

  const dialogs = (
    <>
      {saving.dialogs}
      {overwriting.dialogs}
    </>
  );
  // The question and the overwriting belong to the second action, so each flag looks at both.
  const parts = [saving, overwriting];
  return {
    submit,
    busy: parts.some(({ busy }) => busy),
    isSending: parts.some(({ isSending }) => isSending),
    // What is typed after the check would be saved unchecked. But the next new network can be typed.
    rests: parts.some((part) => (isCreation ? part.isSending : part.isPressed)),
    dialogs,
  };
}

/**
 * Keyed by position, so two equal lines do not clash.
 */
const Lines = ({ lines }: { lines: string[] }) => (
  <ul>
    {lines.map((line, position) => (
      <li key={position}>{line}</li>
    ))}
  </ul>
);

/**
 * One conflict is put in a sentence, two or more in a list. The caller makes sure that there is at
 * least one.
 */
function LinkQuestion({ conflicts }: { conflicts: StoreLinkConflict[] }) {
  const [first, second] = conflicts;
  if (first && !second) {
    return `A loja de cnpj ${first.cnpj} ja está vinculada a rede ${first.merchantName} ! Deseja sobrescrever?`;
  }
  return (
    <>
      As lojas abaixo já estão vinculadas a outras redes! deseja sobrescrever?
      <Lines lines={conflicts.map(linkOf)} />
    </>
  );
}

/**
 * Processed stores are the sum of both counts: 3 linked and 1 failed show 4. A missing errorCnpjs
 * compares as false and hides the list of failures.
 */
function Report({ message, stores }: { message: string; stores: StoreReport }) {
  const { countSuccess, countError, errorCnpjs } = stores;
  return (
    <>
      <p>{message}</p>
      Detalhes:
      <Lines
        lines={[
          `Lojas Processadas: ${countSuccess + countError}`,
          `Lojas vinculadas: ${countSuccess}`,
          `Total de erros: ${countError}`,
        ]}
      />
      {errorCnpjs?.length > 0 && (
        <>
          Falha ao criar ou vincular a rede as lojas abaixo:
          <Lines lines={errorCnpjs} />
        </>
      )}
    </>
  );
}
