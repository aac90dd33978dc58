/*
 * Draws the head of a campaign: a video or logo, then its name, type, validation period and dates.
 * The name, the type and the dates arrive ready to show, while the component itself words the
 * validation period and decides between running and ended. It keeps no state or timer of its own,
 * so the switch to ended appears when it is next rendered.
 */
import WarningAmber from "@mui/icons-material/WarningAmber";
import { Paper } from "@mui/material";
import { ResourceLoader } from "@trevon/core";
import StdPicture from "draft/atoms/StdPicture";
import VideoContainer from "draft/atoms/VideoContainer";
import InfoWarningDialog from "draft/molecules/InfoWarningDialog";
import type { ReactNode } from "react";
import { hasEnded } from "shared/campaign/campaignTime";
import { CAMPAIGN_INPUT, type CampaignRecord } from "stores";
import { makeStyles } from "tss-react/mui";

/**
 * Only the campaign is required. A date that is left out leaves its label standing alone.
 */
interface Props {
  /**
   * Supplies the rules rather than the texts: whether it has ended, which kind of proof it takes
   * and whether the validation line is hidden.
   */
  campaign: CampaignRecord;
  campaignName?: ReactNode;
  type?: ReactNode;
  /** The key of the advertiser's logo. */
  img?: string | null;
  /** Takes the place of the logo. */
  video?: string;
  /** Days until sales are validated. */
  validationPeriod?: number;
  lastUpdate?: ReactNode;
  beginning?: ReactNode;
  /**
   * Only shown, not compared: whether the campaign is over is asked of the campaign itself, so
   * both must describe the same end.
   */
  ending?: ReactNode;
}

/**
 * The root wraps, so the texts move below the picture where fewer than 150 pixels are left beside
 * it. The minWidth of 0 lets a long name shrink with its column instead of widening it.
 */
const useStyles = makeStyles()((theme) => ({
  root: { display: "flex", flexWrap: "wrap", gap: theme.spacing(2), padding: theme.spacing(2) },
  logo: { width: 80, height: 80, objectFit: "contain" },
  video: { flex: "1 1 240px" },
  texts: { flex: "1 1 150px", minWidth: 0, fontSize: 13, lineHeight: 1.5 },
  name: { margin: 0, fontSize: 18, lineHeight: 1.3, fontWeight: 500 },
  validation: { color: theme.palette.primary.main },
  // The icon stays beside the last words.
  period: { whiteSpace: "nowrap" },
  // Large enough for a thumb, without pushing the lines apart.
  warning: { margin: "-14px -8px", color: "inherit", "& svg": { fontSize: 18 } },
  ended: { color: theme.palette.error.dark },
}));

/** What a campaign is and how long it runs. */
export default function CampaignDetailHeader({
  campaign,
  campaignName,
  type,
  img,
  video,
  validationPeriod = 0,
  lastUpdate,
  beginning,
  ending,
}: Props) {
  const { classes } = useStyles();
  // Only 1 takes the singular: 1 gives "1 dia" and 2 gives "2 dias". For 0, which is also the
  // default, the text is built but not shown.
  const days = `${validationPeriod} ${validationPeriod === 1 ? "dia" : "dias"}`;
  // The days are tested before the kind of proof, so an invoice campaign with 0 days also reads
  // "Validação instantânea". The dialog about delays belongs to invoices with at least some
  // waiting time. An empty video address falls back to the logo.
  return (
    <Paper variant="outlined" className={classes.root}>
      {video ? (
        <VideoContainer source={video} className={classes.video} />
      ) : (
        <StdPicture src={ResourceLoader.load(img)} alt="logo-anunciante" className={classes.logo} />
      )}
      <div className={classes.texts}>
        <h1 className={classes.name}>{campaignName}</h1>
        <div>{type}</div>
        {!campaign.customOptions?.hideValidationPeriod && (
          <div className={classes.validation}>
            {validationPeriod <= 0 ? (
              "Validação instantânea"
            ) : campaign.campaignInputId === CAMPAIGN_INPUT.invoice ? (
              <>
                Validações ocorrerão a partir de{" "}
                <span className={classes.period}>
                  {days}
                  <InfoWarningDialog label={<WarningAmber />} button={{ className: classes.warning }}>
                    <p>
                      O tempo de processamento das vendas pode variar, já que algumas lojas optam por emitir
                      as notas fiscais em dias específicos.
                    </p>
                    <p>O SEFAZ pode sofrer indisponibilidade no período.</p>
                  </InfoWarningDialog>
                </span>
              </>
            ) : (
              `Validações em ${days}`
            )}
          </div>
        )}
        <div>Atualização: {lastUpdate}</div>
        <div>Iniciou em: {beginning}</div>
        {hasEnded(campaign) ? (
          <div className={classes.ended}>Encerrada em: {ending}</div>
        ) : (
          <div>Termina em: {ending}</div>
        )}
      </div>
    </Paper>
  );
}
