/*
 * Supplies the prizes that vendors send to consumers, the requests for them and the redemptions
 * that result. Groups come first, their items refer to them by position, and a request picks an
 * item and copies the sending method of its group. A request's status decides what else it
 * carries: only an approved one has a sending date and an award. The exported functions turn
 * requests into redemptions, following item and group back to the award and the company that pays.
 */
import type { Database } from "../core/database.ts";
import { picture } from "../core/pictures.ts";
import { hasMany, type Tables } from "../core/tables.ts";

/** What a vendor sends to consumers. */
const rewardGroups = [
  {
    vendorId: 95,
    name: "Crédito no celular",
    sendMethod: "MOBILE",
    sendTo: "",
    customInfo: [{ key: "protocolo", label: "Protocolo do atendimento" }],
    prizes: ["Crédito VIREL", "Crédito DORVA", "Crédito SALTI"],
  },
  {
    vendorId: 95,
    name: "Filmes",
    sendMethod: "EMAIL",
    sendTo: "",
    customInfo: [],
    prizes: ["2 Filmes", "3 Filmes", "5 Filmes"],
  },
  {
    vendorId: 96,
    name: "Vales para clientes",
    sendMethod: "EMAIL",
    sendTo: "relacionamento@brantel.exemplo.com.br",
    customInfo: [{ key: "contrato", label: "Número do contrato" }],
    prizes: ["1 Filme", "2 Filmes"],
  },
];

/**
 * Id of a row in award-statuses, shared by awarded and prizeOf so that a request and its
 * redemption show the same state.
 */
const delivered = 3;

/**
 * The keys are the statusId values that the requests below use.
 */
export const decisions: Record<number, string> = { 1: "Em validação", 2: "Aprovada", 3: "Reprovada" };

/** Products of the promotion that checks invoices. */
const bought = [
  { category: "NOTEBOOK", description: "Notebook Aurik ZENTO 15" },
  { category: "NOTEBOOK", description: "Notebook Aurik Book 14 CORE 7" },
  { category: "DESKTOP", description: "Computador Aurik One i3" },
  { category: "SMARTPHONE", description: "Smartphone Aurik S12" },
];

export default {
  "consumer-reward-groups": {
    // The prizes are taken out because they become rows of consumer-reward-items; the rest of the
    // group is passed on as it is.
    rows: () =>
      rewardGroups.map(({ prizes: _, ...group }) => ({
        ...group,
        enabled: true,
        canSetSendTo: group.sendTo === "",
      })),
    relations: { consumerRewardItems: hasMany("consumer-reward-items") },
  },
  "consumer-reward-items": {
    // i + 1 relies on the groups being numbered in list order. The award option is found by its
    // exact description, so "2 Filmes" leads to the same option in both groups that offer it, and
    // a text without a match leaves null. prizeOf needs a real option here.
    rows: ({ db }) =>
      rewardGroups.flatMap(({ prizes }, i) =>
        prizes.map((description) => ({
          consumerRewardGroupId: i + 1,
          description,
          awardOptionId: db.by("award-options", "description", description)[0]?.id ?? null,
        })),
      ),
  },
  "consumer-requests": {
    rows: ({ db, make }) =>
      Array.from({ length: 72 }, (_, i) => {
        // Requests run from 73 days ago, at i = 0, to 2 days ago, at i = 71, one a day, so a
        // higher id is a later request.
        const created = make.day(i - 73, "15:30");
        const { name } = make.person();
        const item = make.pick(db.rows("consumer-reward-items"));
        const group = db.find("consumer-reward-groups", item.consumerRewardGroupId);
        // Only users with an account can appear as the seller.
        const seller = make.pick(db.rows("users").filter((user) => user.accountId));
        const product = make.pick(bought);
        // The newest 19 requests, from i = 53 on, are still being checked. Older ones are decided,
        // with approval three times as likely as refusal.
        const statusId = i > 52 ? 1 : make.pick([2, 2, 2, 3]);
        // The address starts with the first name without accents: NFD splits an accent from its
        // letter and the pattern removes it. The index keeps equal names apart, so João at i = 4
        // begins with joao4. userId, giftSendDate and consumerAward are filled for status 2 alone.
        return {
          name,
          clientCpf: make.cpf(),
          sellerCpf: seller.cpf,
          email: `${name.split(" ")[0]!.toLowerCase().normalize("NFD").replace(/\W/g, "")}${i}@exemplo.com.br`,
          mobile: make.mobile("11"),
          mobileOperator: make.pick(["VIREL", "DORVA", "SALTI", "OUTRA"]),
          sendMethod: group.sendMethod,
          extra: Object.fromEntries(
            group.customInfo.map(({ key }: { key: string }) => [key, make.digits(8)]),
          ),
          description: null,
          userId: statusId === 2 ? 3 : null,
          giftSendDate: statusId === 2 ? created : null,
          consumerRewardGroupId: group.id,
          consumerRewardItemId: item.id,
          contactDataId: make.int(1, 90),
          statusDetailId: null,
          awardOptionId: null,
          validation: {
            id: i + 1,
            statusId,
            status: { id: statusId, description: decisions[statusId] },
            validationInvoice: {
              id: i + 1,
              productIdentification: product,
              invoice: {
                code: make.digits(9),
                purchaseDate: created,
                cnpj: make.pick(db.rows("stores")).cnpj,
                picturePath: picture("invoice", `Pedido ${i + 1}`),
              },
            },
            consumerAward: statusId === 2 ? awarded(db, i + 1, item.awardOptionId) : null,
          },
          created,
        };
      }),
    relations: { awardExchanges: hasMany("award-exchanges", "consumerRequestId") },
  },
} satisfies Tables;

/** What an approved request brings. */
export const awarded = (db: Database, id: number, awardOptionId: number) => ({
  id,
  awardOption: db.list("award-options", { where: { id: awardOptionId }, include: "award" })[0],
  awardStatus: db.find("award-statuses", delivered),
});

/** The redemption that delivers the prize of a request. */
export function prizeOf(db: Database, request: any) {
  // The item tells which option is delivered, and the lookup of its award below fails if the item
  // has none.
  const { awardOptionId } = db.find("consumer-reward-items", request.consumerRewardItemId);
  // The group tells who pays: vendor 95 leads to company 2, and that company id goes into the
  // redemption.
  const { vendorId } = db.find("consumer-reward-groups", request.consumerRewardGroupId);
  // input is where the prize goes, the email for groups that send by EMAIL and the mobile number
  // otherwise. No dates are set here; prizesSent adds them.
  return {
    userId: null,
    name: request.name,
    clientCpf: request.clientCpf ?? null,
    sellerCpf: request.sellerCpf ?? null,
    awardId: db.find("award-options", awardOptionId)!.awardId,
    awardOptionId,
    customExchangeId: null,
    awardStatusId: delivered,
    input: request.sendMethod === "EMAIL" ? request.email : request.mobile,
    inputDetail: {},
    integrationCode: null,
    integrationDetail: null,
    companyId: db.find("vendors", vendorId).companyId,
    consumerRequestId: request.id,
  };
}

/**
 * giftSendDate marks the approved requests, so pending and refused ones yield no redemption. The
 * redemption carries that date as both created and modified.
 */
export const prizesSent = (db: Database) =>
  db
    .rows("consumer-requests")
    .filter(({ giftSendDate }) => giftSendDate)
    .map((request) => ({
      ...prizeOf(db, request),
      created: request.giftSendDate,
      modified: request.giftSendDate,
    }));
