/*
 * Checks a quiz visit from start to result, first on the QuizRun alone and then through the
 * rendered screen. The run tests share begin and answer and look at the run, the stores and the
 * participation after each step. The screen tests cover when the start button is open and what the
 * participant reads.
 */
import { act } from "@testing-library/react";
import { UserStore } from "@trevon/core";
import { runInAction } from "mobx";
import { enter, fail, open, press, answer as reply, screen, user, waitFor } from "sandbox/testing";
import { appStateStore, campaignUsersStore, quizzesStore } from "stores";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { QuizRun } from "./QuizRun";
import { QuizScreen } from "./QuizScreen";

/**
 * In the order of the questions, since answers are matched by index.
 */
const RIGHT = [
  "3840 x 2160 pixels",
  "55 polegadas",
  "Cores como o diretor do filme as pensou",
  "O baixo tempo de resposta",
  "2 anos",
  "No site da Aurik, com a nota fiscal",
];

/** The participation in a quiz of six questions, of which four must be right; one of three tries is used up. */
const participation = () =>
  campaignUsersStore.availableResult.find((one) => one.g("campaign.name") === "Quiz TVs 4K")!;
/**
 * Read from the store each time, because a new try brings new question objects.
 */
const questions = () => quizzesStore.detailResult!.questions;

let close: () => void;
async function begin() {
  const run = new QuizRun();
  close = run.open();
  await run.load(participation());
  run.handleStartQuiz();
  return run;
}

/** Answers all questions, so many of them right, up to the question whether to use up a try. */
function answer(run: QuizRun, right: number) {
  for (const [i, question] of questions().entries()) {
    // The comparison with right is evaluated first, so the two booleans must agree. With right =
    // 3, questions 0 to 2 get the correct answer and 3 to 5 the first wrong one.
    const chosen = question.answers.find((one) => (one.answer === RIGHT[i]) === i < right)!;
    run.handleChange(question, String(chosen.id));
    run.handleNextClick();
  }
}

// participation() searches the loaded campaigns, so the state has to be there before a test
// begins.
beforeEach(async () => {
  await enter("seller");
  await appStateStore.refresh();
});
// close is unset until begin has run once.
afterEach(() => close?.());

test("a try that fails leads to the next one, with fresh questions", async () => {
  const run = await begin();
  answer(run, 3);
  expect(run).toMatchObject({ finishQuiz: true, currentQuestion: 5 });
  await run.handleFinish();
  expect(run).toMatchObject({ finishQuiz: false, endQuiz: true });
  expect(quizzesStore.submitTryResult).toEqual({ approved: false, correctCount: 3, totalCount: 6 });

  run.resolveEnd();
  expect(run).toMatchObject({ introQuiz: true, currentQuestion: 0, endQuiz: false });
  // resolveEnd starts the refresh without waiting for it, so the new countPre has to be awaited
  // before the quiz is loaded again.
  await appStateStore.fetch();
  await run.load(participation());
  expect(participation().g("countPre")).toBe(2);
  expect(quizzesStore).toMatchObject({ detailResult: { lastScore: 3 }, submitTryResult: null });
  expect(questions().every(({ currentAnswer }) => currentAnswer === -1)).toBe(true);
});

test("a try that does not arrive costs neither an attempt nor the answers, and is no success", async () => {
  const run = await begin();
  answer(run, 6);
  // A success planted beforehand shows that handleFinish clears an old result before it sends.
  quizzesStore.submitTryResult = { approved: true, correctCount: 6, totalCount: 6 };
  await fail("quizzes/*/submit-try", "Fora do ar");
  await run.handleFinish();
  expect(run).toMatchObject({ endQuiz: true, errorMessage: "Fora do ar" });
  expect(quizzesStore.submitTryResult).toBeNull();

  run.resolveEnd();
  await appStateStore.fetch();
  // Returns without a request, as the quiz is still there and countPre is unchanged. The six
  // answers are kept and can be sent again at once.
  await run.load(participation());
  // The second call finds confirmDisabled already set and returns, so countPre ends at 2 and not
  // at 3.
  await Promise.all([run.handleFinish(), run.handleFinish()]);
  expect(quizzesStore.submitTryResult).toMatchObject({ approved: true });
  run.resolveEnd();
  await appStateStore.fetch();
  expect(participation().attributes).toMatchObject({ countPre: 2, balance: 40 });
});

test("who leaves while the try is on its way finds it counted", async () => {
  const run = await begin();
  answer(run, 6);
  const sending = run.handleFinish();
  // Leaving clears the quiz while the request is still running. The run then refreshes the
  // earnings itself when the try ends, as there is no dialog left to close.
  close();
  await sending;
  expect(quizzesStore).toMatchObject({ detailResult: null, submitTryResult: null });
  await appStateStore.fetch();
  expect(participation().g("countPre")).toBe(2);
});

test("an administrator who looks on uses up no try", async () => {
  const run = await begin();
  answer(run, 6);
  // Set only after answering, so that handleFinish itself has to stop the try.
  UserStore.loggedInstance!.set({ adminLogin: true });
  await run.handleFinish();
  expect(run.endQuiz).toBe(false);
});

test("after its end, or by who has passed, a quiz cannot be begun, also where a 1 tells it", async () => {
  open([{ path: "quiz/:id", component: QuizScreen }], `/quiz/${participation().g("campaignId")}`);
  const begins = () => !screen.getByRole<HTMLButtonElement>("button", { name: "Iniciar Quiz" }).disabled;
  await waitFor(() => expect(begins()).toBe(true));
  const campaignEnd = participation().g("campaign.campaignEnd");
  // First a past date, then the original one: the button must open again, so that the check on
  // approved below stands on its own.
  for (const end of ["2020-01-01T00:00:00.000Z", campaignEnd]) {
    act(() => participation().s("campaign.campaignEnd", end));
    expect(begins()).toBe(end === campaignEnd);
  }
  act(() => Object.assign(quizzesStore.detailResult!, { approved: 1 }));
  expect(begins()).toBe(false);
});

test("a campaign that still lacks its quiz says so", async () => {
  // An empty reply is not a failure: the quiz counts as loaded, and the message may appear.
  reply("GET quizzes/detail", null);
  open([{ path: "quiz/:id", component: QuizScreen }], `/quiz/${participation().g("campaignId")}`);
  await screen.findByText("Este quiz ainda não tem perguntas.");
});

test("the quiz opens once its video has ended, and tells what was won", async () => {
  let endVideo = () => {};
  // Stands in for the YouTube player; state 0 is how its API reports that a video has ended.
  window.YT = {
    Player: class {
      constructor(_: HTMLElement, { events }: any) {
        endVideo = () => events.onStateChange({ data: 0 });
      }
      destroy() {}
    },
  };
  // Keeps the player's script from being added to the page.
  vi.spyOn(document.head, "append").mockReturnValue();
  runInAction(() => {
    participation().g("campaign")!.customOptions = { quizVideo: "a1B2c3D4e5F", customReward: "um fone" };
  });
  open([{ path: "quiz/:id", component: QuizScreen }], `/quiz/${participation().g("campaignId")}`);
  const button = (name: string) => screen.getByRole<HTMLButtonElement>("button", { name });
  // The reward appears only with the loaded quiz, so the button is now held back by the video and
  // not by a missing quiz.
  await screen.findByText("um fone");
  expect(button("Iniciar Quiz").disabled).toBe(true);
  window.onYouTubeIframeAPIReady!();
  // endVideo does nothing until the player has been constructed, so it is repeated until the
  // button opens.
  await waitFor(() => {
    endVideo();
    expect(button("Iniciar Quiz").disabled).toBe(false);
  });

  await press("Iniciar Quiz");
  for (const [i, right] of RIGHT.entries()) {
    const next = button(i < 5 ? "Próxima" : "Finalizar");
    expect(next.disabled).toBe(true);
    await user.click(screen.getByRole("radio", { name: right }));
    await user.click(next);
  }
  await press("Continuar");
  const result = await screen.findByRole("dialog", { name: /Parabéns!/ });
  expect(result.textContent).toContain("Você acertou 6 de 6 questões e conquistou um prêmio de um fone");
});
