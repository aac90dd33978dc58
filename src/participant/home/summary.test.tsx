/*
 * Checks the texts and positions that a campaign's summary, its commission bar and its indicator
 * rows produce from raw data. Each test renders one component with made-up figures and compares
 * the visible text, so number formats, plurals and omitted parts are covered together.
 */
import { render } from "@testing-library/react";
import { expect, test } from "vitest";
import { CampaignSummary } from "./CampaignSummary";
import { HandicapTargetBar } from "./HandicapTargetBar";
import { IndicatorRow } from "./IndicatorRow";

const line = { id: 1, product: { name: "Fogão" }, productBoosts: [] };
/**
 * Both ends of the first boost lie shortly after midnight UTC, and the expected text names the UTC
 * days. Formatted in a time zone some hours further west, they would slip to the day before. The
 * second boost lies far ahead and is shown only on its day.
 */
const boosts = [
  { id: 1, boostStart: "2026-03-01T00:01:00Z", boostEnd: "2026-03-02T02:00:00Z", rate: 2 },
  { id: 2, boostStart: "2099-03-01T00:01:00Z", boostEnd: "2099-03-02T02:00:00Z", rate: 5, showOnlyOnDay: 1 },
];
const target = (more: object) => ({ productTargets: [{ id: 1, target: 1500, ...more }] });

// The patterns are anchored at the end, so anything extra after the expected text fails too, such
// as the second boost.
test.each([
  [
    "points of a ranking that count one by one",
    "RANKING",
    { productCampaigns: [{ ...line, reward: 1 }] },
    /Fogão$/,
  ],
  ["points of a ranking", "RANKING", { productCampaigns: [{ ...line, reward: 3 }] }, /Fogão - 3 pontos$/],
  ["one point", "META", { productCampaigns: [{ ...line, reward: 1 }] }, /Fogão - 1 Zerin$/],
  [
    "a boost, but none that is secret until its day",
    "META",
    { productCampaigns: [{ ...line, reward: 1, productBoosts: boosts }] },
    /01\/03\/2026 até 02\/03\/2026 - 2 Zerins$/,
  ],
  [
    "the participant's own target before that of the campaign",
    "META",
    {
      hasEligibility: true,
      targetGroups: [
        {
          id: 1,
          prefix: "<i>R$</i> ",
          targetUsers: [
            {
              target: target({
                productTargetProducts: [{ product: line.product }, { product: line.product }],
              }),
            },
          ],
          target: target({ description: "Todos" }),
        },
      ],
    },
    /Elegibilidade:Fogão ou Fogão - R\$ 1\.500$/,
  ],
  [
    "no target",
    "META",
    { hasEligibility: true, targetGroups: [{ id: 1, targetUsers: [] }] },
    /Meta não encontrada$/,
  ],
  [
    "prizes that need a target too",
    "RANKING",
    { rankingConfig: { rankingAwardGroup: { rankingAwards: [{ id: 1, position: 1, targetId: 4 }] } } },
    /\*1º - .*\* Prêmio com meta adicional$/,
  ],
])("the summary shows %s", (_, key, campaign, text) => {
  const { container } = render(<CampaignSummary campaign={{ campaignType: { key }, ...campaign } as any} />);
  expect(container.textContent).toMatch(text);
});

test("markers of a commission bar stand where they are reached, those beyond the target nowhere", () => {
  // Positions are shares of the way from minTarget to target: (100 - 50) / (150 - 50) gives 50 for
  // the meter, and the marker at 120 stands at 70%.
  const bar = { minTarget: 50, current: 100, target: 150, handcapLegend: [1_250_000], bottomSufix: "%" };
  // The markers arrive as strings, unlike what the component's types say, hence the cast.
  const asSent = { handcap: ["120.00", "160.00"], handcapBottom: ["80.00", "150.00"] } as object;
  const { container, getByRole, getByText } = render(
    <HandicapTargetBar {...bar} {...asSent} targetValueTarget={2_500_000} />,
  );
  expect(getByRole("meter").getAttribute("aria-valuenow")).toBe("50");
  expect(getByText("1.25M").style.left).toBe("70%");
  // The whole text is compared: the markers at 160 and at 150, the target itself, leave no label.
  expect(container.textContent).toBe("1.25M80,0%");
});

test("an indicator without a result yet is told all the same", () => {
  // The missing figures must read as zero, with a point in the amounts and a comma in the
  // percentages.
  const figures = {
    targetValueCurrent: null as never,
    targetValueTarget: 900,
    weight: 25,
    achievement: null,
  };
  const { container } = render(
    <IndicatorRow
      title="Lojas"
      description=""
      target={{ current: 0, target: 0 }}
      {...figures}
      result={null}
    />,
  );
  expect(container.textContent).toMatch(/0\.00\/900\.00Peso25,00%Atingimento0,00%Resultado0,00%$/);
});
