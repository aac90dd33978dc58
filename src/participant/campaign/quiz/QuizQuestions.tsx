/*
 * Shows one question of the quiz at a time and lets the participant move on, go back and finally
 * hand in the try. The run holds the position and the open dialogs, while the chosen answers live
 * on the questions themselves, so they survive going back. The last question leads to a
 * confirmation, and confirming sends the try. The result dialog is mounted here as well and
 * appears on top of the last question.
 */
import { Paper } from "@mui/material";
import { ResourceLoader, UserStore } from "@trevon/core";
import { ConfirmDialog, FooterBar, Radio, RadioGroup, StdPicture } from "draft";
import { observer } from "mobx-react-lite";
import { useOverrideBack } from "shared/hooks/useAppBar";
import type { CampaignUserModel, QuizDetail } from "stores";
import { makeStyles } from "tss-react/mui";
import { Page } from "../Section";
import { QuizResultDialog } from "./QuizResultDialog";
import type { QuizRun } from "./QuizRun";

interface Props {
  campaignUser: CampaignUserModel;
  run: QuizRun;
  /**
   * Must be loaded and have at least one question; the caller shows the introduction as long as
   * there is no quiz.
   */
  quiz: QuizDetail;
}

const useStyles = makeStyles()((theme) => ({
  header: { display: "flex", gap: theme.spacing(2), padding: theme.spacing(2), fontSize: 14 },
  logo: { width: 60, height: 60, objectFit: "contain" },
  name: { margin: 0, fontSize: 16, fontWeight: 700 },
  question: {
    padding: theme.spacing(2),
    borderColor: theme.palette.primary.main,
    // The tint lies on the paper.
    backgroundImage: `linear-gradient(${theme.palette.primary.transparency} 0 100%)`,
  },
  answers: { overflow: "hidden" },
  label: { fontSize: 12, color: theme.palette.text.secondary },
  title: { margin: theme.spacing(0.5, 0), fontSize: 18, fontWeight: 500, outline: "none" },
  subject: { fontSize: 14 },
}));

/** Whoever reads with the ears or goes by the keyboard continues with the new question. */
const focus = (title: HTMLElement | null) => title?.focus({ preventScroll: true });

/** The questions, one per page, up to the result. */
export const QuizQuestions = observer(function QuizQuestions({ campaignUser, run, quiz }: Props) {
  const { classes } = useStyles();
  const campaign = campaignUser.g("campaign")!;
  const { currentQuestion } = run;
  // The index counts from 0 and stays in range because the run asks for confirmation at the last
  // question instead of moving on.
  const question = quiz.questions[currentQuestion]!;
  // The back button of the app does the same as "Voltar": one question back, or from the first one
  // to the introduction.
  useOverrideBack(run.handleBackClick);
  // The key on the heading creates it anew for each question; without it the ref would not run
  // again and the focus would stay behind. A currentAnswer of -1 means not answered and keeps the
  // button disabled, so no question can be skipped before the try is sent. The try shown is the
  // used ones plus this one: countPre 1 of 3 reads "Tentativa 2 de 3". Of six questions, index 4
  // still offers "Próxima" and index 5 "Finalizar".
  return (
    <>
      <Page>
        <Paper variant="outlined" className={classes.header}>
          <StdPicture src={ResourceLoader.load(campaign.picture)} className={classes.logo} />
          <div>
            <h1 className={classes.name}>{campaign.name}</h1>
            <div>
              Tentativa {(campaignUser.g("countPre") ?? 0) + 1} de {quiz.attempts}
            </div>
            <div>
              Pergunta {currentQuestion + 1} de {quiz.questions.length}
            </div>
          </div>
        </Paper>
        <Paper variant="outlined" className={classes.question}>
          <div className={classes.label}>Questão:</div>
          <h2 key={question.id} ref={focus} tabIndex={-1} className={classes.title}>
            {question.question}
          </h2>
          {question.questionSubject && (
            <div className={classes.subject}>
              <strong>Tema:</strong> {question.questionSubject.description}
            </div>
          )}
        </Paper>
        <Paper variant="outlined" className={classes.answers}>
          <RadioGroup
            label="Opções:"
            name="answer"
            border={false}
            value={String(question.currentAnswer)}
            onChange={(_, answer) => run.handleChange(question, answer)}
          >
            {question.answers.map(({ id, answer }, i) => (
              <Radio key={id} value={String(id)} label={answer} divider={i > 0} />
            ))}
          </RadioGroup>
        </Paper>
      </Page>
      <FooterBar
        secondaryButton
        secondaryLabel="Voltar"
        onSecondaryClick={run.handleBackClick}
        label={currentQuestion < quiz.questions.length - 1 ? "Próxima" : "Finalizar"}
        disabled={question.currentAnswer === -1}
        onClick={run.handleNextClick}
      />
      <ConfirmDialog
        open={run.finishQuiz}
        title="Atenção"
        message="Você pode voltar para revisar suas respostas. Ao finalizar o quiz você utilizará uma tentativa. Tem certeza de que deseja continuar?"
        agreeButtonMessage="Continuar"
        agreeButtonDisabled={UserStore.adminLogin}
        disagreeButtonMessage="Cancelar"
        busy={run.confirmDisabled}
        onConfirm={run.handleFinish}
        onClose={run.handleCancel}
      />
      <QuizResultDialog campaignUser={campaignUser} run={run} quiz={quiz} />
    </>
  );
});
