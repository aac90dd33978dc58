/*
 * Chooses at most one banner for data that the participant still has to supply. The checks run
 * from the most to the least urgent and the first match returns, so their order is the priority. A
 * pending role request holds back only the hierarchy banner, and the later confirmation check
 * still runs. If nothing matches, the result is undefined.
 */
import type { LoggedUser, RealmStore } from "@trevon/core";
import { lacksComplementaryData, lacksVerifiedCpf } from "participant/rewards/registration";

export interface DataBanner {
  kind: "cpf" | "address" | "complement" | "hierarchy" | "confirmation";
  message: string;
  actionLabel: string;
  showIcon?: boolean;
  highlight?: boolean;
}

/**
 * Only the settings that are read here, so a plain object can stand in for the store.
 */
type RealmSettings = Pick<typeof RealmStore, "customFlags" | "confirmationMethod" | "currentRealm">;

/** The participant's role waits for the approval of the manager. */
export const awaitsRole = (user: LoggedUser, realm: Pick<RealmSettings, "currentRealm">) =>
  Boolean(
    realm.currentRealm.useRoleInput &&
      user.userRoleRequests?.some(({ confirmedAt, reprovedAt }) => !confirmedAt && !reprovedAt),
  );

/** The most urgent of the data that the participant still owes. */
export function chooseDataBanner(
  user: LoggedUser,
  realm: RealmSettings,
  requireAddressMessage?: string | null,
): DataBanner | undefined {
  const { customFlags, confirmationMethod } = realm;
  const { userDetail } = user;

  if (lacksVerifiedCpf(user)) {
    return {
      kind: "cpf",
      message:
        "Seu CPF não está confirmado. Sua premiação será entregue somente após a confirmação do mesmo.",
      actionLabel: "Confirmar CPF",
      showIcon: true,
    };
  }
  // Either the realm or the user's own flag can ask for the address. An empty custom message falls
  // back to the default text, as does null.
  if ((customFlags.requireAddress || user.customFlags?.requireAddress) && !user.contactData) {
    return {
      kind: "address",
      message:
        requireAddressMessage ||
        "Seu endereço não está cadastrado. Sua premiação será entregue somente após a confirmação do mesmo.",
      actionLabel: "Cadastrar endereço",
    };
  }
  if (customFlags.useComplementaryData && lacksComplementaryData(user)) {
    return {
      kind: "complement",
      message: "Seus dados estão incompletos. Você não poderá resgatar os prêmios até finalizar o cadastro.",
      actionLabel: "Completar informações",
    };
  }
  // An empty list asks for nothing.
  if (user.needUpdateHierarchy?.length && !awaitsRole(user, realm)) {
    return {
      kind: "hierarchy",
      message:
        "A sua hierarquia precisa ser atualizada. Clique no botão abaixo para atualizá-la a fim de evitar impactos na sua premiação.",
      actionLabel: "Clique aqui",
    };
  }
  const isUnconfirmed = !user.dataConfirmed && confirmationMethod !== "DISABLED";
  // Unconfirmed data count only where the realm requires the PIS. A user without userDetail is not
  // asked for a missing PIS, but can still be asked to confirm.
  if (customFlags.requirePis && (isUnconfirmed || (userDetail && !userDetail.pis))) {
    return {
      kind: "confirmation",
      message:
        user.realm === "quenby"
          ? "Mantenha seus dados atualizados para garantir o recebimento da sua premiação."
          : "Seus dados estão incompletos. Sua premiação será entregue somente após o registro desses dados.",
      actionLabel: "Confirmar dados",
      showIcon: true,
      highlight: true,
    };
  }
}
