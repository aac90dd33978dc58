/*
 * Shows the regulation of a campaign and records that the participant accepts it. The rule is
 * either a PDF or rich text, and that one decision also settles whether a download is offered.
 * Accepting takes two steps: the footer button opens a confirmation, and only its agreement sends
 * the request. On success the visit is noted in the campaign users store, for the home to announce
 * it, and the router goes back; a failure appears in a dialog on the same page.
 */
import { Typography } from "@mui/material";
import { openOutside, UserStore, useRouter } from "@trevon/core";
import { AlertDialog, ConfirmDialog, FooterBar, PdfDocument, RichText, Subheader } from "draft";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { deviceEvidence } from "shared/campaign/deviceEvidence";
import { regulationFile } from "shared/campaign/regulation";
import { useRequest } from "shared/hooks/useRequest";
import { type CampaignReference, campaignUsersStore } from "stores";
import { makeStyles } from "tss-react/mui";

interface Props {
  /** What the participant accepts. */
  campaign: CampaignReference;
  /** The storage key of a PDF, or HTML text. */
  rule?: string | null;
  /** What the campaign is about, before its regulation. */
  children?: ReactNode;
}

const useStyles = makeStyles()((theme) => ({
  page: { width: "100%", maxWidth: 800, margin: "0 auto" },
  title: { margin: theme.spacing(2), fontSize: 20, fontWeight: 300, textAlign: "center" },
  text: { padding: theme.spacing(2), background: theme.palette.background.paper, fontSize: 14 },
}));

/** The terms of a campaign, to be read and accepted. */
export const CampaignTerms = observer(function CampaignTerms({ campaign, rule, children }: Props) {
  const { classes } = useStyles();
  const router = useRouter();
  const { busy, send, failure } = useRequest();
  const [confirmDialog, setConfirmDialog] = useState(false);
  // Empty when the rule is not a PDF. The rule itself is then drawn as rich text and the download
  // button is left out.
  const file = regulationFile(rule);

  // The confirmation closes before the request starts, so progress shows on the footer button and
  // a failure is not covered by the question.
  const handleAccept = () => {
    setConfirmDialog(false);
    send(
      () =>
        campaignUsersStore.asOneWrite("accept", deviceEvidence(), (evidence) =>
          campaignUsersStore.accept(campaign, evidence),
        ),
      () => {
        // Must be noted before going back, while the router still gives the visit of this page.
        // The home compares it with its own visit less one, so a value read later would not match.
        campaignUsersStore.assign({ acceptedOn: router.visit });
        router.goBack();
      },
    );
  };

  // An administrator logged in as the participant can read the terms, but both the footer button
  // and the agreement are disabled. The file is asserted in the download handler because its
  // button exists only when there is a file.
  return (
    <div className={classes.page}>
      <Typography component="h1" className={classes.title}>
        Aceite de Campanha
      </Typography>
      {children}
      <Subheader title="Regulamento" />
      {file ? <PdfDocument file={file} /> : <RichText className={classes.text}>{rule}</RichText>}
      <FooterBar
        label="Lí e concordo"
        onClick={() => setConfirmDialog(true)}
        busy={busy}
        disabled={UserStore.adminLogin}
        secondaryButton={Boolean(file)}
        secondaryLabel="Baixar PDF"
        onSecondaryClick={() => openOutside(file!)}
      />
      <ConfirmDialog
        open={confirmDialog}
        title="Você aceita os termos da campanha?"
        message="Ao clicar em aceito você concorda com o regulamento da campanha."
        agreeButtonMessage="Aceito"
        disagreeButtonMessage="Não Aceito"
        agreeButtonDisabled={UserStore.adminLogin}
        onConfirm={handleAccept}
        onClose={() => setConfirmDialog(false)}
      />
      <AlertDialog {...failure} />
    </div>
  );
});
