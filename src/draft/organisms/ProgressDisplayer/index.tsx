/*
 * Stacks a campaign's notice, description, target rows and tick rows in one frame, with a
 * collapsible part below them. Rows with figures are drawn by `TargetBar`, which may answer with a
 * plain message instead of a bar, and the ticks by `CheckboxTarget`. The one piece of state is
 * whether the collapsible part is open; its toggle sits in the last bar's row.
 */
import ExpandLess from "@mui/icons-material/ExpandLess";
import ExpandMore from "@mui/icons-material/ExpandMore";
import InfoOutlined from "@mui/icons-material/InfoOutlined";
import { Collapse, IconButton } from "@mui/material";
import RichText from "draft/atoms/RichText";
import StdPicture from "draft/atoms/StdPicture";
import TargetIcon from "draft/icons/TargetIcon";
import CheckboxTarget from "draft/molecules/CheckboxTarget";
import { type ReactNode, useId, useState } from "react";
import { makeStyles } from "tss-react/mui";
import { type Target, TargetBar } from "./TargetBar";

/**
 * The name is required here, unlike in `Target`, because the row prints it above the bar as well
 * as passing it on as the bar's label.
 */
export interface Eligibility extends Target {
  name: string;
  /**
   * Without it the row leaves out `image` too, since the picture is drawn inside the detail line.
   */
  detail?: { title?: ReactNode; detailDescription?: ReactNode; detailInfoAction?: () => void };
  /** The address of a picture beside the detail. */
  image?: string | null;
  prefix?: string;
  sufix?: string;
  usePercentual?: boolean;
  indicatorRenderer?: string;
}

export interface CheckTarget {
  title?: string;
  checked?: boolean;
  description?: string;
  /** The key of the target group's own picture. */
  targetGroupPicture?: string | null;
  targetTypePicture?: string | null;
}

interface Props {
  description?: ReactNode;
  /** A notice across the top. */
  message?: ReactNode;
  eligibilities?: Eligibility[];
  checkboxes?: CheckTarget[];
  /**
   * The toggle belongs to a bar's row, so with an empty `eligibilities` there is none, and the
   * content stays as `expandableOpened` set it.
   */
  expandableContent?: ReactNode;
  /**
   * Only the starting state: a change after the first render neither opens nor closes the content.
   */
  expandableOpened?: boolean;
  noBorder?: boolean;
}

/**
 * In `bar`, the child selector lets the div of `TargetBar` take the free width while the toggle
 * button, which is no div, keeps its own size.
 */
const useStyles = makeStyles()((theme) => ({
  root: {
    border: `1px solid ${theme.palette.grey[300]}`,
    borderRadius: theme.shape.borderRadius,
    overflow: "hidden",
  },
  noticed: { borderColor: theme.palette.primary.main },
  noBorder: { border: 0 },
  message: {
    padding: theme.spacing(0.5, 1),
    background: theme.palette.primary.transparency,
    fontSize: 12,
    textAlign: "center",
  },
  rows: { display: "flex", flexDirection: "column", gap: theme.spacing(1.5), padding: theme.spacing(1.5) },
  description: { color: theme.palette.text.secondary, fontSize: 12 },
  detail: { display: "flex", alignItems: "center", gap: theme.spacing(0.5), fontSize: 12 },
  detailTexts: { flex: 1, minWidth: 0 },
  detailTitle: { fontSize: 12, fontWeight: 700 },
  image: { width: 17, height: 17, borderRadius: "50%", objectFit: "cover" },
  name: { color: theme.palette.primary.main, fontSize: 12 },
  bar: { display: "flex", alignItems: "flex-end", "& > div": { flex: 1, minWidth: 0 } },
  // Large enough for a thumb, without pushing the rows apart.
  toggle: {
    margin: theme.spacing(-1.75, -1.5, -1.75, 0),
    color: theme.palette.secondary.main,
    "& svg": { fontSize: 20 },
  },
  info: {
    margin: theme.spacing(-1.5, -1.5, -1.5, 0),
    color: theme.palette.secondary.main,
    "& svg": { fontSize: 15 },
  },
  check: { display: "flex", alignItems: "center", gap: theme.spacing(1) },
}));

/** How far a participant is in a campaign: a bar or a tick per target, and the rules on demand. */
export default function ProgressDisplayer({
  description,
  message,
  eligibilities = [],
  checkboxes = [],
  expandableContent,
  expandableOpened = false,
  noBorder,
}: Props) {
  const { classes, cx } = useStyles();
  // Ties the toggle's `aria-controls` to the collapsible part, and stays distinct when several of
  // these are on one screen.
  const id = useId();
  const [expanded, setExpanded] = useState(expandableOpened);

  // Takes `detail` and `image` out and spreads the rest into `TargetBar`. The toggle goes to the
  // last position: with three eligibilities, to the row at position 2.
  const row = ({ detail, image, ...target }: Eligibility, position: number) => (
    <div key={position}>
      {detail && (
        <div className={classes.detail}>
          {image && <StdPicture src={image} className={classes.image} />}
          <div className={classes.detailTexts}>
            {detail.title && <div className={classes.detailTitle}>{detail.title}</div>}
            {detail.detailDescription}
          </div>
          {detail.detailInfoAction && (
            <IconButton
              aria-label="Mais informações"
              className={classes.info}
              onClick={detail.detailInfoAction}
            >
              <InfoOutlined />
            </IconButton>
          )}
        </div>
      )}
      <RichText className={classes.name}>{target.name}</RichText>
      <div className={classes.bar}>
        <TargetBar {...target} />
        {expandableContent && position === eligibilities.length - 1 && (
          <IconButton
            aria-label="Regras e prêmios"
            aria-expanded={expanded}
            aria-controls={id}
            className={classes.toggle}
            onClick={() => setExpanded(!expanded)}
          >
            {expanded ? <ExpandLess /> : <ExpandMore />}
          </IconButton>
        )}
      </div>
    </div>
  );

  // Positions restart at 0 here. They may equal those of the bars, because React compares keys
  // within one array and the two lists are rendered as separate arrays.
  const check = (
    { targetGroupPicture, targetTypePicture, title, checked }: CheckTarget,
    position: number,
  ) => (
    <div key={position} className={classes.check}>
      <TargetIcon picture={targetGroupPicture} kind={targetTypePicture} />
      <CheckboxTarget title={title} checked={checked} />
    </div>
  );

  // `noBorder` comes last in `cx`, so it wins over both the frame and the colour a notice gives
  // it.
  return (
    <div className={cx(classes.root, Boolean(message) && classes.noticed, noBorder && classes.noBorder)}>
      {message && <div className={classes.message}>{message}</div>}
      <div className={classes.rows}>
        {description && <div className={classes.description}>{description}</div>}
        {eligibilities.map(row)}
        {checkboxes.map(check)}
      </div>
      <Collapse in={expanded && Boolean(expandableContent)} unmountOnExit id={id}>
        {expandableContent}
      </Collapse>
    </div>
  );
}
