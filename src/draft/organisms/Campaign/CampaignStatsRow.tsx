/*
 * Lays out the strip of figures on a campaign card: the advertiser at the left, a centre and a
 * right figure, and an optional message below. A card passes its own props together with
 * Statistics; a label decides whether its figure is drawn at all, and a value takes the place of
 * the participation's own number. A number at the centre is formatted by figure() while a string
 * is shown as given, and the right figure goes through RightValue, which sorts out the forms it
 * may have.
 */
import { figure, ResourceLoader } from "@trevon/core";
import CurrencyHandler from "draft/atoms/CurrencyHandler";
import StdPicture from "draft/atoms/StdPicture";
import WalletIcon from "draft/atoms/WalletIcon";
import { observer } from "mobx-react-lite";
import { isValidElement, type ReactNode } from "react";
import { type CardProps, isRanking } from "shared/campaign/cardProps";
import { makeStyles } from "tss-react/mui";

export interface Statistics {
  /**
   * Without a label the centre box is left out, even if there is a value.
   */
  centerLabel?: string;
  /** Without it the registered sales are shown. */
  centerValue?: number | string | null;
  /**
   * Sets the centre value in small, light type, for text that would not fit as a large figure.
   */
  centerSmall?: boolean;
  rightLabel?: string;
  /** Without it the points earned are shown. */
  rightValue?: ReactNode | { label: string };
  highlightRight?: boolean;
  blockMessage?: string;
}

/**
 * A label has no width of its own and is stretched to its box by minWidth. This keeps a long label
 * from widening a min-content column; it ends in an ellipsis instead.
 */
const useStyles = makeStyles()((theme) => ({
  // Thirds, so that the figures of all cards stand below each other; a large one takes what it needs.
  root: {
    display: "grid",
    gridTemplateColumns: "minmax(0, 1fr) repeat(2, minmax(min-content, 1fr))",
    gap: theme.spacing(1),
  },
  box: {
    boxSizing: "border-box",
    height: 64,
    padding: theme.spacing(0.75, 0.5),
    border: "1px solid transparent",
    borderRadius: theme.shape.borderRadius,
    textAlign: "center",
  },
  // In line with the name of the campaign above.
  advertiser: { paddingLeft: 0, borderLeft: 0, textAlign: "left" },
  figure: { background: theme.palette.grey[100] },
  label: {
    width: 0,
    minWidth: "100%",
    overflow: "hidden",
    fontSize: 12,
    lineHeight: "16px",
    color: theme.palette.text.secondary,
    whiteSpace: "nowrap",
    textOverflow: "ellipsis",
  },
  value: {
    display: "flex",
    alignItems: "center",
    justifyContent: "center",
    gap: 4,
    height: 34,
    fontSize: 22,
    fontWeight: 700,
    fontVariantNumeric: "tabular-nums",
  },
  small: { fontSize: 14, fontWeight: 300 },
  highlight: {
    borderColor: theme.palette.primary.main,
    background: theme.palette.primary.transparency,
    color: theme.palette.primary.readable,
    "& > div": { color: "inherit" },
  },
  right: { gridColumn: 3 },
  custom: { color: theme.palette.secondary.main, fontSize: 16 },
  picture: { maxWidth: "100%", height: 38, objectFit: "contain" },
  message: { marginTop: theme.spacing(1), fontSize: 14, textAlign: "center" },
}));

/** Who runs the campaign, and the two figures that count in it. */
export const CampaignStatsRow = observer(function CampaignStatsRow({
  campaign,
  campaignUser,
  centerLabel,
  centerValue,
  centerSmall,
  rightLabel,
  rightValue,
  highlightRight,
  blockMessage,
}: Pick<CardProps, "campaign" | "campaignUser"> & Statistics) {
  const { classes, cx } = useStyles();
  // Only null and undefined fall back to countPre. A value of 0 is kept, so a participant with no
  // points sees 0 and not the number of sales.
  const center = centerValue ?? campaignUser.g("countPre") ?? 0;
  // The right box is pinned to the third column, so it stays in place when the centre one is left
  // out. A ranking gets no wallet icon, as its right figure is not an amount.
  return (
    <div>
      <div className={classes.root}>
        <div className={cx(classes.box, classes.advertiser)}>
          <div className={classes.label}>{campaign.company?.name}</div>
          <StdPicture
            src={ResourceLoader.load(campaign.picture)}
            className={classes.picture}
            loading="lazy"
          />
        </div>
        {centerLabel && (
          <div className={cx(classes.box, classes.figure)}>
            <div className={classes.label}>{centerLabel}</div>
            <div className={cx(classes.value, centerSmall && classes.small)}>
              {typeof center === "number" ? figure(center) : center}
            </div>
          </div>
        )}
        {rightLabel && (
          <div
            className={cx(classes.box, classes.figure, classes.right, highlightRight && classes.highlight)}
          >
            <div className={classes.label}>{rightLabel}</div>
            <div className={classes.value}>
              {!isRanking(campaign) && <WalletIcon size={14} />}
              <RightValue value={rightValue ?? campaignUser.g("balance") ?? 0} className={classes.custom} />
            </div>
          </div>
        )}
      </div>
      {blockMessage && <div className={classes.message}>{blockMessage}</div>}
    </div>
  );
});

/**
 * The order of the checks matters: a React element is an object too, so it has to be recognised
 * before the object with a label is looked for.
 */
function RightValue({ value, className }: { value: Statistics["rightValue"]; className: string }) {
  if (isValidElement(value)) return value;
  // The truth check guards the "in" operator, which throws on null, whose typeof is "object" as
  // well.
  if (typeof value === "object" && value && "label" in value) {
    return <span className={className}>{value.label}</span>;
  }
  return pointsOrText(value as number | string);
}

/** "1500" are points; "1.500" and "um fone" are shown as the office has written them. */
export const pointsOrText = (value: number | string) =>
  typeof value === "string" && !/^\d+$/.test(value) ? value : <CurrencyHandler value={value} />;
