/*
 * Draws a survey as one step at a time, picked by `survey.step`: the product list, the photo, the
 * prices or the summary. One ProductSurvey object holds the progress; the steps get it as a prop
 * and call its handlers, and the observers redraw from it. Questions, errors and success are
 * dialogs kept here, outside the steps, and opened by fields of that same object. The product rows
 * travel another way: the load here fills a list in campaignsStore, which the product list reads.
 */
import { Paper } from "@mui/material";
import { UserStore, useLoad } from "@trevon/core";
import { ModalBusy } from "components";
import { ConfirmDialog, InfoDialog, LoadFailures, SuccessMessage, ToolbarInfoButton } from "draft";
import { observer } from "mobx-react-lite";
import { useEffectEvent, useLayoutEffect, useMemo, useState } from "react";
import { useAppBar, useOverrideBack } from "shared/hooks/useAppBar";
import { type CampaignUserModel, campaignsStore, salesStore } from "stores";
import { JoinedCampaign } from "../JoinedCampaign";
import { ProductSurvey } from "./ProductSurvey";
import { SurveyPhotoStep } from "./SurveyPhotoStep";
import { SurveyPriceStep } from "./SurveyPriceStep";
import { SurveyProductCell } from "./SurveyProductCell";
import { SurveyProductList } from "./SurveyProductList";
import { SurveyStatusIcon, surveyStatuses } from "./SurveyStatusIcon";
import { SurveySummaryStep } from "./SurveySummaryStep";

/** Sends the participant into the store to look for products, photograph them and note their prices. */
export function ProductSurveyScreen() {
  return <JoinedCampaign>{(campaignUser) => <Survey campaignUser={campaignUser} />}</JoinedCampaign>;
}

const Survey = observer(function Survey({ campaignUser }: { campaignUser: CampaignUserModel }) {
  // Built through the initializer function, so the chosen row and the entries live through every
  // redraw. Built in the body, the survey would start over at each one.
  const [survey] = useState(() => new ProductSurvey(campaignUser));
  const [showingInfo, setShowingInfo] = useState(false);
  // Memoized so that the app bar is handed the same element at each render, and not a new one to
  // put in place.
  const legend = useMemo(() => <ToolbarInfoButton onClick={() => setShowingInfo(true)} />, []);
  useAppBar("buttonBar", legend);
  const { loaded } = useLoad(() => campaignsStore.userSales(campaignUser.g("campaignId")), [campaignUser]);
  // The list belongs to a store that outlives this screen. Emptied on leaving, it cannot show
  // these rows under the next campaign.
  useLayoutEffect(() => () => campaignsStore.assign({ userSalesResult: [] }), []);

  const { step, row } = survey;
  const busy = survey.busy || salesStore.isWriting("custom");
  // With a product chosen, going back is a step within the survey. On the list there is no earlier
  // step, so nothing is overridden.
  useOverrideBack(row ? survey.handleBack : null);
  // Reads the newest step and scroll position without making them inputs of the effect below. The
  // list returns to where it was left; the other steps start at 0.
  const top = useEffectEvent(() => (step === "products" ? survey.scrollTop : 0));
  // A layout effect runs before the paint, so the new step is not seen at the old position first.
  useLayoutEffect(() => {
    window.scrollTo(0, top());
  }, [step]);

  return (
    <Paper square sx={{ flex: 1, width: 1, maxWidth: 700, mx: "auto", "& > .MuiAlert-root": { m: 2 } }}>
      <LoadFailures />
      {row && (
        <Paper variant="outlined" sx={{ m: 2, p: 1.5 }}>
          <SurveyProductCell product={row.product!} />
        </Paper>
      )}
      {step === "products" && <SurveyProductList survey={survey} loaded={loaded} />}
      {step === "photo" && <SurveyPhotoStep survey={survey} />}
      {step === "prices" && <SurveyPriceStep survey={survey} />}
      {step === "summary" && <SurveySummaryStep survey={survey} />}

      <ConfirmDialog
        open={Boolean(survey.confirmMessage)}
        title="Confirmação"
        message={survey.confirmMessage}
        agreeButtonMessage="Enviar"
        agreeButtonDisabled={UserStore.adminLogin}
        disagreeButtonMessage="Revisar"
        onConfirm={survey.handleConfirm}
        onClose={survey.handleReview}
      />
      <ConfirmDialog
        open={survey.leaving}
        title="Atenção!"
        message="A foto ainda não foi enviada. Tem certeza que deseja sair sem salvar?"
        onConfirm={survey.handleLeave}
        onClose={survey.handleStay}
      />
      <ConfirmDialog
        open={Boolean(survey.errorMessage)}
        title="Atenção!"
        message={survey.errorMessage}
        agreeButtonMessage="Tentar novamente"
        agreeButtonFocused={false}
        disagreeButtonMessage="Ok"
        busy={busy}
        onConfirm={survey.handleSave}
        onClose={survey.dismissError}
      />
      <SuccessMessage open={survey.successMessage} onClick={survey.dismissSuccess}>
        Sua pesquisa foi finalizada com sucesso!
      </SuccessMessage>
      <InfoDialog
        open={showingInfo}
        fullScreen={false}
        aria-label="Legenda"
        closeLabel="Ok"
        onClose={() => setShowingInfo(false)}
      >
        {surveyStatuses.map((status) => (
          <div key={status} style={{ display: "flex", alignItems: "center", gap: 12, minHeight: 40 }}>
            <SurveyStatusIcon status={status} isLegend />
          </div>
        ))}
      </InfoDialog>
      <ModalBusy busy={busy && !survey.errorMessage} />
    </Paper>
  );
});
