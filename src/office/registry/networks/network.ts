import type { Id, Model } from "@trevon/core";
import type { AwardRealm, Company, MerchantRecord } from "stores";

export type Network = Model<MerchantRecord>;

export const NEW_NETWORK = { managed: false, validated: false, company: { enabled: true } as Company };
export const NOTICE_TITLE = "Notificação";
export const SHEET_SECTION = {
  title: "Planilha com lojas",
  subtitle: "Informe a planilha com todas as lojas que devem ser adicionadas",
};

export const savedMessage = (isCreation: boolean) =>
  isCreation ? "Rede criada com sucesso" : "Rede alterada com sucesso";

/** Some companies come with an empty text for this flag. */
export function settleEnabled(network: Network) {
  if (String(network.g("company.enabled")) === "") network.s("company.enabled", false);
}

/** An award as one app offers it. */
export type Offer = Model<AwardRealm>;

export const isLinked = (network: Network, offer: Offer) =>
  network.g("merchantAwardRealms")?.some(({ awardRealmId }) => awardRealmId === offer.id) ?? false;

/** Gives the sellers of the network these awards, or takes them away; all other links stay as they are. */
export function setLinked(network: Network, offers: Offer[], linked: boolean, merchantId: Id = network.id) {
  const links = network.get("merchantAwardRealms") ?? [];
  const added = offers
    .filter((offer) => !isLinked(network, offer))
    .map(({ id }) => ({ awardRealmId: id, merchantId }));
  const left = links.filter(({ awardRealmId }) => !offers.some(({ id }) => id === awardRealmId));
  network.set({ merchantAwardRealms: linked ? [...links, ...added] : left });
}
