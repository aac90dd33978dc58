import { failureMessage, UserStore } from "@trevon/core";
import { observable, runInAction } from "mobx";
import { assign } from "shared/assign";
import { sendPress } from "shared/sendPress";
import {
  appStateStore,
  type CampaignUserModel,
  mySalesStore,
  myTransactionsStore,
  type QuizQuestion,
  quizzesStore,
} from "stores";

/** One visit to a quiz: from its introduction through the questions to the result, and on to the next try. */
export class QuizRun {
  @observable accessor introQuiz = true;
  /** The video of the quiz has not ended yet. */
  @observable accessor disableButton = true;
  @observable accessor currentQuestion = 0;
  /** Asks whether to use up a try. */
  @observable accessor finishQuiz = false;
  /** The try is on its way. */
  @observable accessor confirmDisabled = false;
  /** Shows the result or, when there is none, why. */
  @observable accessor endQuiz = false;
  @observable accessor errorMessage: string | null = null;

  #isOpen = false;
  #countPre?: number;

  /** Gives the function that ends the visit. */
  open = () => {
    this.#isOpen = true;
    return () => {
      this.#isOpen = false;
      if (this.endQuiz) refreshEarnings();
      quizzesStore.assign({ detailResult: null, submitTryResult: null });
    };
  };

  /** A try that did not reach the backend has used nothing up: its quiz stays, with all answers. */
  load(campaignUser: CampaignUserModel) {
    const { campaignId, countPre } = campaignUser.attributes;
    if (quizzesStore.detailResult && this.#countPre === countPre) return;
    this.#countPre = countPre;
    return quizzesStore.detail(campaignId);
  }

  handleVideoFinished = () => assign(this, { disableButton: false });
  handleStartQuiz = () => assign(this, { introQuiz: false });

  handleChange = (question: QuizQuestion, answer: string) =>
    runInAction(() => {
      question.currentAnswer = Number.parseInt(answer, 10);
    });

  handleBackClick = () =>
    assign(
      this,
      this.currentQuestion > 0 ? { currentQuestion: this.currentQuestion - 1 } : { introQuiz: true },
    );

  handleNextClick = () => {
    const isLast = this.currentQuestion === quizzesStore.detailResult!.questions.length - 1;
    assign(this, isLast ? { finishQuiz: true } : { currentQuestion: this.currentQuestion + 1 });
  };

  handleCancel = () => assign(this, { finishQuiz: false });

  handleFinish = async () => {
    if (this.confirmDisabled || UserStore.adminLogin) return;
    const { id, questions } = quizzesStore.detailResult!;
    const answers = questions.map((question) => ({
      questionId: question.id,
      answer: question.currentAnswer!,
    }));
    const end = (errorMessage: string | null) => {
      assign(this, { errorMessage, finishQuiz: false, endQuiz: true });
      if (!this.#isOpen) refreshEarnings();
    };
    assign(this, { confirmDisabled: true, errorMessage: null });
    quizzesStore.assign({ submitTryResult: null });
    await sendPress(
      async () => {
        await quizzesStore.submitTry(id, answers);
        end(null);
      },
      (failure) => end(failureMessage(failure)),
    );
    assign(this, { confirmDisabled: false });
  };

  resolveEnd = () => {
    assign(this, { introQuiz: true, currentQuestion: 0, endQuiz: false });
    if (quizzesStore.submitTryResult) {
      assign(this, { disableButton: true });
      quizzesStore.assign({ detailResult: null, submitTryResult: null });
    }
    refreshEarnings();
  };
}

/** A try changes what the participant has earned, here and on the other screens. */
function refreshEarnings() {
  const account = UserStore.loggedInstance?.account;
  if (account && !account.isNew) account.fetch().catch(() => {});
  mySalesStore.reset([]);
  myTransactionsStore.reset([]);
  appStateStore.reset();
  appStateStore.fetch();
}
