/*
 * Lists the entries of the chosen product for a last look before they are sent. The button goes to
 * `handleProductsResume`, which does not send by itself: the participant confirms in the dialog of
 * the screen first. Its label depends on the row, "Atualizar" where an answer already exists and
 * "Finalizar" where there is none.
 */
import { figure, ResourceLoader } from "@trevon/core";
import { FooterBar, StdPicture } from "draft";
import { observer } from "mobx-react-lite";
import { makeStyles } from "tss-react/mui";
import { answerOf, type ProductSurvey } from "./ProductSurvey";

const useStyles = makeStyles()((theme) => ({
  root: {
    margin: 0,
    padding: theme.spacing(0, 2, 2),
    textAlign: "center",
    "& dt": { marginTop: theme.spacing(1.5), fontWeight: 700 },
    "& dd": { margin: 0 },
  },
}));

/** All answers for a product, to be looked over before they are final. */
export const SurveySummaryStep = observer(function SurveySummaryStep({ survey }: { survey: ProductSurvey }) {
  const { classes } = useStyles();
  // The prices are kept as text in program notation, so they are made numbers before `figure`
  // formats them: "1699.9" becomes 1699.9 and is shown as R$1.699,9.
  const { picture, cashValue, countInvoices, invoicesValue } = survey.inputDetail;
  return (
    <>
      <dl className={classes.root}>
        <dt>Campanha:</dt>
        <dd>{survey.campaignUser.g("campaign.name")}</dd>
        <dt>A loja possui o produto em exposição:</dt>
        <dd>Sim</dd>
        <dt>Foto:</dt>
        <dd>
          <StdPicture
            src={ResourceLoader.load(picture)}
            alt="Foto do produto"
            style={{ maxWidth: 150, maxHeight: 150, objectFit: "contain" }}
          />
        </dd>
        <dt>Valor à vista:</dt>
        <dd>R${figure(Number(cashValue))}</dd>
        <dt>Número de parcelas:</dt>
        <dd>{countInvoices}</dd>
        <dt>Valor das parcelas:</dt>
        <dd>R${figure(Number(invoicesValue))}</dd>
      </dl>
      <FooterBar
        secondaryButton
        secondaryLabel="Voltar"
        onSecondaryClick={survey.handleBack}
        label={survey.row && answerOf(survey.row) ? "Atualizar" : "Finalizar"}
        onClick={survey.handleProductsResume}
      />
    </>
  );
});
