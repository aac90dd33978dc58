/*
 * Runs a table of campaigns through resolveSubheader, renders the figures in the real
 * CampaignSubheader and compares the visible text. A row gives a campaign type, a participation,
 * campaign fields, the expected text and, where it matters, a realm. The rows cover the order in
 * which the figures are chosen as well as labels, plurals and fallbacks.
 */
import { render } from "@testing-library/react";
import { UserStore } from "@trevon/core";
import { CampaignSubheader } from "draft";
import { enter } from "sandbox/testing";
import { type CampaignUser, CampaignUserModel } from "stores";
import { beforeAll, expect, test } from "vitest";
import { resolveSubheader } from "./summary";

/**
 * The amounts all differ, so the text tells which field was read: 3 is count, 5 is countPre, 40 is
 * balance and 60 is reward.
 */
const own = { count: 3, countPre: 5, balance: 40, reward: 60, eligible: true };
const waiting = { ...own, eligible: false };
const managed = { ...own, isManager: true, countStores: 1, countSellers: 12 };
const targets = [
  { rate: 0.5, targetGroup: {} },
  { rate: 1, targetGroup: {} },
] as any;
/**
 * With this flag a ranking row expects positionAll: 9º although position is 2, and a dash when
 * positionAll is missing.
 */
const ranking = { rankingConfig: { showNotEligibleRanking: true } };

const cases: [
  type: string,
  participation: Partial<CampaignUser>,
  campaign: object,
  shown: string,
  realm?: string,
][] = [
  ["VENDEU_GANHOU", own, {}, "Produtos participantes 2, Vendas validadas 3, Lumos acumulados 40"],
  [
    "VENDEU_GANHOU",
    waiting,
    { hasEligibility: true, customOptions: { overrideSalesLabel: "Itens" } },
    "Produtos participantes 2, Itens 5, Lumos provisionados 60",
  ],
  ["META", { ...own, target: 4 }, {}, "Progresso 75%, Lumos acumulados 60"],
  ["META", own, { customOptions: { customRightValue: "1500" } }, "Progresso -, Lumos acumulados 1.500"],
  [
    "META_LOJA",
    waiting,
    { customOptions: { customRightLabel: "Bônus", customRightValue: { label: "Viagem" } } },
    "Progresso -, Bônus Viagem",
  ],
  [
    "RANKING",
    { ...own, position: 2, positionAll: 9 },
    ranking,
    "Participando 35, Vendas validadas 3, Posição 9º",
  ],
  ["RANKING", { ...own, position: 2 }, ranking, "Participando 35, Vendas validadas 3, Posição -"],
  [
    "RANKING_LOJA",
    { ...own, position: 2 },
    { customOptions: { hideSalesCount: true } },
    "Participando 35, Pontuação -, Posição 2º",
  ],
  ["RANKING", own, {}, "Pontos acumulados 3, Posição no Ranking -, Participantes 35", "tarvel"],
  ["CONVIDE_AMIGO", { ...waiting, count: 1 }, {}, "Convite 1, Lumos provisionados 40"],
  ["QUIZ", waiting, { hasEligibility: true }, "Tentativas 5, Sucessos 3, Lumos provisionados 60"],
  [
    "META",
    managed,
    {},
    "Produtos participantes 2, PDV 1, Vendas validadas 3, Vendedores 12, Lumos acumulados 40",
  ],
  ["META_LOJA", managed, { id: 1189 }, "Grupos 2, Imobiliária 1, Lumos acumulados 40", "melvo_campanhas"],
  [
    "META",
    managed,
    {
      campaignElements: [
        { type: "RESUME", data: { label: "Ponto", value: 0 }, campaignElementData: [{ data: { value: 4 } }] },
        { type: "RESUME", data: { label: "Outra", showOnly: "DETAIL" } },
      ],
    },
    "Pontos 4",
  ],
];

beforeAll(() => enter("seller"));

test.each(cases)("%s %j %j", (key, participation, campaign, shown, realm = "lumora") => {
  // Set anew for each row, or the realm of one row would carry over to the next.
  UserStore.loggedInstance!.set({ realm });
  // The row's campaign is spread last, so it can replace the defaults. The two empty
  // productCampaigns are behind "Produtos participantes 2".
  const campaignUser = new CampaignUserModel({
    ...participation,
    campaign: { productCampaigns: [{}, {}], campaignType: { key }, ...campaign } as any,
  });
  campaignUser.assign({ participantsCountResult: 35, resolveTargetResult: targets });
  const { container } = render(<CampaignSubheader info={resolveSubheader(campaignUser)} />);
  const boxes = [...container.firstElementChild!.children];
  // The parts of a box are joined by a space and the boxes by a comma, so order, label and value
  // are checked at once.
  expect(boxes.map((box) => [...box.children].map((part) => part.textContent).join(" ")).join(", ")).toBe(
    shown,
  );
});
