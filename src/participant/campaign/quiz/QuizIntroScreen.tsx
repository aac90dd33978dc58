/*
 * Shows a quiz before it is begun: campaign header, tries left and used, video or picture, reward
 * and rules. It reads the quiz from quizzesStore and the state of the visit from the run, and
 * hands the end of the video and the start back to that run. Until the quiz arrives, skeletons
 * stand in for the parts that depend on it. The button at the bottom either starts the questions
 * in the app or, for a campaign with a quizUrl, opens that address outside.
 */
import { Paper, Skeleton, Typography } from "@mui/material";
import { AppStore, DateFormatter, DayFormatter, openOutside, ResourceLoader } from "@trevon/core";
import {
  CampaignDetailHeader,
  CampaignDetailSubheader,
  CurrencyHandler,
  FooterBar,
  LoadFailures,
  RegulationDialog,
  RichText,
  SaleTarget,
  VideoContainer,
  WalletIcon,
} from "draft";
import { useCampaignTime } from "draft/organisms/Campaign/useCampaignTime";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { type CampaignUserModel, quizzesStore } from "stores";
import { makeStyles } from "tss-react/mui";
import { AbandonButton } from "../AbandonButton";
import { Page } from "../Section";
import type { QuizRun } from "./QuizRun";
import { quizReward } from "./quizReward";

interface Props {
  campaignUser: CampaignUserModel;
  /**
   * Owned by the parent, so a video that was watched to its end stays unlocked while the
   * participant moves between introduction and questions. The run locks it again once a try with a
   * result is closed.
   */
  run: QuizRun;
  /** The quiz is loading. */
  busy: boolean;
  /** The campaign has no quiz, or one without questions. */
  isEmpty: boolean;
}

const useStyles = makeStyles()((theme) => ({
  picture: { display: "block", width: "100%", borderRadius: theme.shape.borderRadius },
  text: { padding: theme.spacing(0.5, 2), fontSize: 14 },
  reward: {
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    gap: theme.spacing(1),
    padding: theme.spacing(2),
    textAlign: "center",
  },
}));

/** What the quiz is about, what it brings, and how many tries are left. */
export const QuizIntroScreen = observer(function QuizIntroScreen({
  campaignUser,
  run,
  busy,
  isEmpty,
}: Props) {
  const { classes } = useStyles();
  // Opened only by the footer of a quiz in the app; the footer for a quizUrl has no such button.
  const [modalRegulamento, setModalRegulamento] = useState(false);
  // A participation without countPre has used no try.
  const { countPre = 0, balance } = campaignUser.attributes;
  const campaign = campaignUser.g("campaign")!;
  const { description, instructions } = campaign;
  const { quizVideo, quizImg, quizUrl, buttonLabel, customReward } = campaign.customOptions ?? {};
  const quiz = quizzesStore.detailResult;

  const hasEnded = useCampaignTime(campaign).days < 0;
  // While the quiz is missing, only the end of the campaign can be told. Afterwards a passed quiz
  // or spent tries close it too: with 3 attempts, a countPre of 3 is over. The backend may send
  // approved as 1, hence the conversion to a boolean.
  const isOver = hasEnded || (quiz && (!!quiz.approved || countPre >= quiz.attempts));
  // The run's disableButton starts out true even without a video, so quizVideo has to be checked
  // as well, or a quiz without one could not be started. On iOS the video does not hold back the
  // start.
  const isGated = Boolean(quizVideo) && run.disableButton && !AppStore.device.isIos;
  // The tries left are clamped at 0: 3 attempts with 1 used leave 2, and 4 used still leave 0. A
  // video takes precedence over a picture, and a customReward drops the wallet icon because the
  // prize need not be points. The outside button is held back only by the video or the end of the
  // campaign. The one in the app also needs a loaded quiz with questions, a try left and no write
  // in progress, since a new start during a write could work with answers that are just being
  // sent.
  return (
    <>
      <Page>
        <CampaignDetailHeader
          campaign={campaign}
          campaignName={campaign.name}
          img={campaign.picture}
          validationPeriod={campaign.validationPeriod}
          type={campaign.campaignType?.name}
          lastUpdate={DateFormatter(new Date())}
          beginning={DayFormatter(campaign.campaignStart)}
          ending={DayFormatter(campaign.campaignEnd)}
        />
        <LoadFailures />
        {quiz ? (
          <CampaignDetailSubheader
            info={[
              {
                label: "Tentativa restante",
                plural: "Tentativas restantes",
                value: Math.max(quiz.attempts - countPre, 0),
              },
              { label: "Tentativa utilizada", plural: "Tentativas utilizadas", value: countPre },
              {
                label: "Acúmulo",
                value: <CurrencyHandler value={balance ?? 0} />,
                isCurrency: true,
                noPluralize: true,
                highlight: true,
              },
            ]}
          />
        ) : (
          busy && <Skeleton variant="rounded" height={77} aria-label="Carregando..." />
        )}
        {quizVideo ? (
          <VideoContainer source={quizVideo} onVideoFinished={run.handleVideoFinished} />
        ) : (
          quizImg && <img src={ResourceLoader.load(quizImg)} alt="" className={classes.picture} />
        )}
        {isGated && !isOver && (
          <Typography color="primary" align="center">
            Para liberar o inicio do quiz, termine de assistir ao vídeo.
          </Typography>
        )}
        {description && (
          <Paper variant="outlined">
            <RichText className={classes.text}>{description}</RichText>
          </Paper>
        )}
        {quiz ? (
          <Paper variant="outlined" className={classes.reward}>
            {!customReward && <WalletIcon size={40} />}
            <div>
              Seja aprovado para ganhar sua recompensa: <strong>{quizReward(campaign, quiz)}</strong>
            </div>
            <SaleTarget
              current={quiz.lastScore}
              target={quiz.passingScore}
              sufix={["acerto", "acertos"]}
              rounded
            />
          </Paper>
        ) : (
          busy && <Skeleton variant="rounded" height={140} />
        )}
        {instructions && (
          <Paper variant="outlined">
            <RichText className={classes.text}>{instructions}</RichText>
          </Paper>
        )}
        {isEmpty && !quizUrl && (
          <Typography color="textSecondary" align="center">
            Este quiz ainda não tem perguntas.
          </Typography>
        )}
        <AbandonButton campaignId={campaign.id} />
      </Page>
      <RegulationDialog
        open={modalRegulamento}
        rule={campaign.rule?.rule}
        onClose={() => setModalRegulamento(false)}
      />
      {quizUrl ? (
        <FooterBar
          label={buttonLabel || "Iniciar Quiz"}
          disabled={isGated || hasEnded}
          onClick={() => openOutside(quizUrl)}
        />
      ) : (
        <FooterBar
          secondaryButton
          secondaryLabel="Regulamento"
          onSecondaryClick={() => setModalRegulamento(true)}
          label="Iniciar Quiz"
          // A try may still be on its way from an earlier visit.
          disabled={!quiz || isOver || isEmpty || isGated || quizzesStore.isWriting()}
          onClick={run.handleStartQuiz}
        />
      )}
    </>
  );
});
