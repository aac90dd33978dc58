/*
 * Shows a participant the quiz of a campaign and grades the tries sent for it. Both operations
 * find the quiz, then the caller's participation in its campaign, and read the earlier tries
 * through that participation, so a caller without an accepted campaign fails with 422 in both. A
 * submitted try is stored in quiz-tries, from which the detail later takes the approval and the
 * last score.
 */
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import type { Call, Operations } from "../core/operations.ts";
import { recount } from "../story/figures.ts";

export default {
  "GET quizzes/detail": (call) => {
    const quiz = call.db.by("quizzes", "campaignId", call.query.campaignId)[0] ?? notFound();
    const tries = triesOf(call.db, participation(call, quiz).id);
    // The answers are reduced to id and text, which keeps the flag of the correct one out of the
    // response. lastScore is null before the first try.
    return {
      id: quiz.id,
      attempts: quiz.attempts,
      passingScore: quiz.passingScore,
      reward: quiz.reward,
      approved: tries.some((quizTry) => quizTry.approved),
      lastScore: tries.at(-1)?.correctCount ?? null,
      questions: questionsOf(quiz).map(({ subject, answers, ...question }) => ({
        ...question,
        questionSubject: { description: subject },
        answers: answers.map(({ id, answer }: any) => ({ id, answer })),
      })),
    };
  },
  "POST quizzes/:id/submit-try": (call) => {
    const { params, body, db, user } = call;
    const quiz = db.find("quizzes", params.id) ?? notFound();
    const own = participation(call, quiz);
    const tries = triesOf(db, own.id);
    if (tries.some((quizTry) => quizTry.approved)) fail(422, "Você já foi aprovado neste quiz.");
    if (tries.length >= quiz.attempts) fail(422, "Você já usou todas as tentativas.");
    // A question left out yields undefined and counts as wrong; if one is sent twice, the last
    // entry wins.
    const given = new Map((body?.questions ?? []).map(({ questionId, answer }: any) => [questionId, answer]));
    const questions = questionsOf(quiz);
    const correctCount = questions.filter(({ id, answers }) =>
      answers.some((answer: any) => answer.correct && answer.id === given.get(id)),
    ).length;
    // passingScore is a number of correct answers, not a percentage: with 3, two correct answers
    // out of five fail and three pass.
    const approved = correctCount >= quiz.passingScore;
    const result = { approved, correctCount, totalCount: questions.length };
    db.insert("quiz-tries", {
      campaignUserId: own.id,
      userId: user.id,
      quizId: quiz.id,
      reward: approved ? quiz.reward : 0,
      ...result,
    });
    // Runs after the insert, so that the recount can see the new try.
    recount(db, quiz.campaignId);
    return result;
  },
} satisfies Operations;

const notFound = () => fail(404, "Quiz não encontrado.");
const triesOf = (db: Database, campaignUserId: number) =>
  db.by("quiz-tries", "campaignUserId", campaignUserId);

const questionsOf = (quiz: any): any[] =>
  quiz.questionSubjectQuizs.flatMap(({ questionSubject }: any) =>
    questionSubject.questions.map((question: any) => ({ ...question, subject: questionSubject.description })),
  );

const participation = ({ db, user }: Call, quiz: any) =>
  db
    .by("campaign-users", "campaignId", quiz.campaignId)
    .find(({ userId, campaignUserStatusId }) => userId === user.id && campaignUserStatusId === 1) ??
  fail(422, "Aceite a campanha antes de responder ao quiz.");
