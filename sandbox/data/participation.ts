/*
 * Builds the participations in campaigns, the quizzes and the tries at them. The participations
 * come from historyOf, which both the campaign rows and the tries read, so the two tables tell of
 * the same people. The tries also need the finished quiz rows, for the campaign, the number of
 * questions and the passing score.
 */
import { hasMany, type Tables } from "../core/tables.ts";
import { withFigures } from "../story/figures.ts";
import { historyOf, type Participation } from "../story/history.ts";
import { quizzes } from "../story/quizzes.ts";

declare module "../core/tables.ts" {
  interface Records {
    "campaign-users": Participation;
  }
}

export default {
  "campaign-users": {
    rows({ db }) {
      const { participations } = historyOf(db);
      return db.rows("campaigns").flatMap((campaign) =>
        withFigures(
          db,
          campaign,
          participations.filter(({ campaignId }) => campaignId === campaign.id),
        ).map((row) => ({
          ...row,
          /** The office also searches the participations of a user by this. */
          description: campaign.name,
          isManager: false,
          managerKind: null,
          managerLevel: null,
          customMessage: null,
        })),
      );
    },
    relations: { sales: hasMany("sales") },
  },

  quizzes: {
    // The campaign is looked up by name and has to exist. The rest of the quiz is spread last, so
    // a field written there wins over a computed one of the same name.
    rows: ({ db }) =>
      quizzes.map(({ campaign, subjects, ...quiz }) => ({
        campaignId: db.by("campaigns", "name", campaign)[0]!.id,
        amountOfQuestions: subjects.flatMap(({ questions }) => questions).length,
        rewardDistributionId: db
          .by("reward-distributions", "companyId", 2)
          .find(({ reward }) => reward === quiz.reward)?.id,
        questionSubjectQuizs: subjects.map((questionSubject) => ({
          id: questionSubject.id,
          questionSubject,
        })),
        ...quiz,
      })),
  },
  /** A participant's tries, the oldest first. */
  "quiz-tries": {
    internal: true,
    rows: ({ db, make }) =>
      db.rows("quizzes").flatMap((quiz) =>
        historyOf(db)
          .participations.filter(({ campaignId }) => campaignId === quiz.campaignId)
          .flatMap((participation) => {
            if (participation.campaignUserStatusId !== 1) return [];
            // User 1 has one fixed try with 3 right answers; the others may have none.
            const scores = participation.userId === 1 ? [3] : make.some([2, 3, 4, 5], make.int(0, 2));
            // Reaching the passing score is enough: if it is 3, a 3 earns the full reward and a 2
            // earns 0.
            return scores.map((correctCount) => ({
              campaignUserId: participation.id,
              userId: participation.userId,
              quizId: quiz.id,
              correctCount,
              totalCount: quiz.amountOfQuestions,
              approved: correctCount >= quiz.passingScore,
              reward: correctCount >= quiz.passingScore ? quiz.reward : 0,
              created: participation.agreementDate,
            }));
          }),
      ),
  },
} satisfies Tables;
