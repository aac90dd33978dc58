/*
 * Joins a quiz visit to the page: the run is opened on mount, and the participation from
 * JoinedCampaign decides which quiz is loaded. The introduction shows until the run is started and
 * a quiz is there, then the questions.
 */
import { useLoad } from "@trevon/core";
import { observer } from "mobx-react-lite";
import { useLayoutEffect, useState } from "react";
import { type CampaignUserModel, quizzesStore } from "stores";
import { JoinedCampaign } from "../JoinedCampaign";
import { QuizIntroScreen } from "./QuizIntroScreen";
import { QuizQuestions } from "./QuizQuestions";
import { QuizRun } from "./QuizRun";

/** Rewards a participant who knows enough. */
export function QuizScreen() {
  // Outlives the participation, which is loaded anew after each try.
  const [run] = useState(() => new QuizRun());
  // open returns the function that ends the visit, which React calls on unmount.
  useLayoutEffect(run.open, []);
  return <JoinedCampaign>{(campaignUser) => <Quiz campaignUser={campaignUser} run={run} />}</JoinedCampaign>;
}

interface Props {
  campaignUser: CampaignUserModel;
  run: QuizRun;
}

const Quiz = observer(function Quiz({ campaignUser, run }: Props) {
  const { busy, loaded, errorMessage } = useLoad(() => run.load(campaignUser), [run, campaignUser]);
  const quiz = quizzesStore.detailResult;
  // The introduction counts as -1, so going from it to question 0 also changes the page and
  // scrolls to the top.
  const page = run.introQuiz || !quiz ? -1 : run.currentQuestion;
  useLayoutEffect(() => {
    window.scrollTo(0, 0);
  }, [page]);
  return page < 0 ? (
    <QuizIntroScreen
      campaignUser={campaignUser}
      run={run}
      busy={busy}
      isEmpty={loaded && !busy && !errorMessage && !quiz?.questions.length}
    />
  ) : (
    <QuizQuestions campaignUser={campaignUser} run={run} quiz={quiz!} />
  );
});
