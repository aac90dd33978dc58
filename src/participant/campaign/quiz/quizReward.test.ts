/*
 * Pins the unit of the quiz prize: in this realm a reward of 40 has to read as 80.
 */
import { enter } from "sandbox/testing";
import type { CampaignRecord, QuizDetail } from "stores";
import { expect, test } from "vitest";
import { quizReward } from "./quizReward";

test("the prize is promised in the points that it is paid in", async () => {
  await enter("seller", { realm: "pontua" });
  expect(quizReward({} as CampaignRecord, { reward: 40 } as QuizDetail)).toMatch(/^80 /);
});
