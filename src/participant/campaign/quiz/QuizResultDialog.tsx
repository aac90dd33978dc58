/*
 * Tells the participant whether the try was passed, failed or did not get through. Closing it goes
 * to the run's resolveEnd, which returns to the introduction and refreshes the earnings.
 */
import EmojiEvents from "@mui/icons-material/EmojiEvents";
import SentimentDissatisfied from "@mui/icons-material/SentimentDissatisfied";
import { QuizEnd } from "draft";
import { observer } from "mobx-react-lite";
import { type CampaignUserModel, type QuizDetail, quizzesStore } from "stores";
import type { QuizRun } from "./QuizRun";
import { quizReward } from "./quizReward";

interface Props {
  campaignUser: CampaignUserModel;
  run: QuizRun;
  quiz: QuizDetail;
}

/** How the try went. */
export const QuizResultDialog = observer(function QuizResultDialog({ campaignUser, run, quiz }: Props) {
  // The run clears this before sending, so an open dialog without a result means that sending
  // failed, and errorMessage says why.
  const result = quizzesStore.submitTryResult;
  const isApproved = result?.approved;
  // countPre does not include this try yet, hence the + 1: with 3 attempts, a countPre of 1 still
  // promises another try, while 2 does not.
  return (
    <QuizEnd
      open={run.endQuiz}
      changeIcon={isApproved ? <EmojiEvents /> : <SentimentDissatisfied />}
      message={isApproved ? "Parabéns!" : result ? "Que pena, não foi dessa vez." : "Sinto muito"}
      messageButton="Ok"
      onClick={run.resolveEnd}
    >
      {result ? (
        <>
          Você acertou <strong>{result.correctCount}</strong> de <strong>{result.totalCount}</strong> questões
          {isApproved ? (
            <>
              {" "}
              e conquistou um prêmio de <strong>{quizReward(campaignUser.g("campaign")!, quiz)}</strong>
            </>
          ) : (
            <>
              . Para ser aprovado, você precisa acertar pelo menos <strong>{quiz.passingScore}</strong>.{" "}
              {(campaignUser.g("countPre") ?? 0) + 1 < quiz.attempts
                ? "Mas não fique triste você pode tentar novamente."
                : "Você não possui mais nenhuma tentativa, mas não fique triste, outras oportunidades virão."}
            </>
          )}
        </>
      ) : (
        <>
          Houve algum error, tente novamente mais tarde.
          <br />
          {run.errorMessage}
        </>
      )}
    </QuizEnd>
  );
});
