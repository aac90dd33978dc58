/*
 * Checks that rewards stored in reais are shown as points wherever a campaign promises them. The
 * table pairs a piece of interface, or a function that returns its text, with the wording expected
 * at two points per real: 0.50 gives 1 Ponto in the singular, and 40 gives 80 Pontos.
 */
import { MaxReward } from "draft";
import { draw, enter } from "sandbox/testing";
import { CampaignUserModel } from "stores";
import { beforeAll, expect, test } from "vitest";
import { DailyTargetTable } from "./campaign/detail/DailyTargetTable";
import { resolveSubheader } from "./campaign/detail/summary";
import { TargetProgressCard } from "./campaign/detail/TargetProgressCard";
import { quizReward } from "./campaign/quiz/quizReward";

/**
 * The expected 100 Pontos are the reward of 50 at two points each; circularMultiplier does not
 * double them again.
 */
const rounds: any = { targetGroup: { isCircular: true }, circularMultiplier: 2, reward: 50, target: 3 };
/**
 * The expected "1/120" is two cells run together by textContent: count 1 of target 1, then the
 * reward of 10 as 20 points.
 */
const days: any = [
  { status: "achieved", validationDaily: { day: "2026-03-05", count: 1, target: 1, reward: 10 } },
];
const bonus = new CampaignUserModel({
  campaign: { campaignType: { key: "META" }, customOptions: { customRightValue: 30 } } as any,
});

// A real is two points there.
beforeAll(() => enter("seller", { realm: "pontua" }));

test.each([
  ["the banner of a campaign", () => <MaxReward value="0.50" />, /Ganhe até 1 Ponto /],
  ["a target that starts again", () => <TargetProgressCard target={rounds} />, /Receba 100 Pontos a cada 3 /],
  ["a day", () => <DailyTargetTable data={days} />, /1\/120 /],
  ["a bonus", () => resolveSubheader(bonus)[1]!.value, /^60$/],
  ["a quiz", () => quizReward({} as any, { reward: 40 } as any), /^80 Pontos$/],
])("%s promises the points that are paid, by their name", (_, piece, text) => {
  expect(draw(piece()).container.textContent).toMatch(text);
});
