import { picture } from "../core/pictures.ts";
import { hasMany, type Tables } from "../core/tables.ts";

/** What a vendor sends to consumers. */
const rewardGroups = [
  {
    vendorId: 2,
    name: "Crédito no celular",
    sendMethod: "MOBILE",
    sendTo: "",
    customInfo: [{ key: "protocolo", label: "Protocolo do atendimento" }],
    prizes: ["Crédito VIREL", "Crédito DORVA", "Crédito SALTI"],
  },
  {
    vendorId: 2,
    name: "Filmes",
    sendMethod: "EMAIL",
    sendTo: "",
    customInfo: [],
    prizes: ["2 Filmes", "3 Filmes", "5 Filmes"],
  },
  {
    vendorId: 3,
    name: "Vales para clientes",
    sendMethod: "EMAIL",
    sendTo: "relacionamento@brantel.exemplo.com.br",
    customInfo: [{ key: "contrato", label: "Número do contrato" }],
    prizes: ["1 Filme", "2 Filmes"],
  },
];

export const decisions: Record<number, string> = { 1: "Em validação", 2: "Aprovada", 3: "Reprovada" };

/** Products of the promotion that checks invoices. */
const bought = [
  { category: "NOTEBOOK", description: "Notebook Aurik Book 15 i5" },
  { category: "NOTEBOOK", description: "Notebook Aurik Book 14 i7" },
  { category: "DESKTOP", description: "Computador Aurik One i3" },
  { category: "SMARTPHONE", description: "Smartphone Aurik S12" },
];

export default {
  "consumer-reward-groups": {
    rows: () =>
      rewardGroups.map(({ prizes: _, ...group }) => ({
        ...group,
        enabled: true,
        canSetSendTo: group.sendTo === "",
      })),
    relations: { consumerRewardItems: hasMany("consumer-reward-items") },
  },
  "consumer-reward-items": {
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
        const created = make.day(i - 73, "15:30");
        const { name } = make.person();
        const item = make.pick(db.rows("consumer-reward-items"));
        const group = db.find("consumer-reward-groups", item.consumerRewardGroupId);
        const seller = make.pick(db.rows("users").filter((user) => user.accountId));
        const product = make.pick(bought);
        const statusId = i > 52 ? 1 : make.pick([2, 2, 2, 3]);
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
                picturePath: picture("product", product.description),
              },
            },
            consumerAward: null,
          },
          created,
        };
      }),
    relations: { awardExchanges: hasMany("award-exchanges", "consumerRequestId") },
  },
} satisfies Tables;
