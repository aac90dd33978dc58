import { messageOr, useRouter } from "@trevon/core";
import { useAction } from "draft";
import { type MerchantRecord, type StoreLinkConflict, storesStore } from "stores";
import { type Network, savedMessage, settleEnabled, NOTICE_TITLE as title } from "./network";

/** Checks a network, asks before a new one takes stores from others, saves it and reports. */
export function useNetworkSave(network: Network, isCreation: boolean, onSaved: () => void) {
  const router = useRouter();
  const checking = useAction();
  const saving = useAction();

  const save = (conflicts: StoreLinkConflict[] | null) =>
    saving.run({
      question: conflicts?.length
        ? {
            title,
            message: <LinkQuestion conflicts={conflicts} />,
            disagreeButtonMessage: "Cancelar",
            agreeButtonFocused: false,
          }
        : undefined,
      send: () => network.save(isCreation ? { vinculateStores: true } : null, { patch: false }),
      success: (answer) => ({
        title,
        message: <Report message={savedMessage(isCreation)} stores={answer?.resumeStore} />,
      }),
      failure: (message) => ({
        title,
        message: messageOr(message, "Falha ao durante a criação ou edição da rede."),
      }),
      onSuccess: onSaved,
      onClose: () => isCreation && router.replaceSubpage(network.id),
    });

  const submit = () => {
    const refuse = (message: string) => checking.tell({ title, message });
    settleEnabled(network);
    if (!network.g("alternativeName")?.trim()) return refuse("Campo nome é obrigatório");
    if (!isCreation) return save(null);
    const store = network.g("store")?.filter(Boolean) ?? [];
    if (store.length === 0) return refuse("Informe pelo menos uma loja para a criação da rede.");
    network.set({ store });
    checking.run({ send: () => storesStore.checkStoresExists(store), failure: { title }, onSuccess: save });
  };

  const dialogs = (
    <>
      {checking.dialogs}
      {saving.dialogs}
    </>
  );
  return {
    submit,
    busy: checking.busy || saving.busy,
    // What is typed after the check would be saved unchecked.
    isPressed: checking.isPressed || saving.isPressed,
    dialogs,
  };
}

const Lines = ({ lines }: { lines: string[] }) => (
  <ul>
    {lines.map((line, position) => (
      <li key={position}>{line}</li>
    ))}
  </ul>
);

function LinkQuestion({ conflicts }: { conflicts: StoreLinkConflict[] }) {
  const [first, second] = conflicts;
  if (first && !second) {
    return `A loja de cnpj ${first.cnpj} ja está vinculada a rede ${first.merchantName} ! Deseja sobrescrever?`;
  }
  return (
    <>
      As lojas abaixo já estão vinculadas a outras redes! deseja sobrescrever?
      <Lines lines={conflicts.map(({ cnpj, merchantName }) => `CNPJ:${cnpj} Rede: ${merchantName}`)} />
    </>
  );
}

function Report({ message, stores }: { message: string; stores: MerchantRecord["resumeStore"] }) {
  if (!stores) return message;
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
