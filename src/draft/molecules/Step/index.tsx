/*
 * Lays out one row of a sale history, with status marks on one side and the id, date, content and
 * result on the other. Marks and result are both drawn from the validations; statusId is read only
 * when that list is empty, and then no result is shown. The group decides how the marks look, and
 * a click handler turns the row into a button.
 */
import Add from "@mui/icons-material/Add";
import CheckCircle from "@mui/icons-material/CheckCircle";
import { ButtonBase } from "@mui/material";
import { statusColors } from "draft/icons/StatusIcon";
import type { ReactNode } from "react";
import { SALE_STATUS } from "stores";
import { makeStyles } from "tss-react/mui";

interface Validation {
  statusId: number;
  reward: number;
  statusDetail?: { description?: string } | null;
}

interface Props {
  id?: ReactNode;
  /** Shown instead of the id. */
  io?: ReactNode;
  date?: ReactNode;
  content?: ReactNode;
  /**
   * Ignored as soon as there is a validation.
   */
  statusId?: number;
  /**
   * Only the value 2 makes a difference.
   */
  group?: number;
  validations: Validation[];
  onClick?: () => void;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    display: "flex",
    alignItems: "stretch",
    gap: theme.spacing(2),
    width: "100%",
    minHeight: 64,
    padding: theme.spacing(1, 2),
    borderBottom: `1px solid ${theme.palette.divider}`,
    font: "inherit",
    textAlign: "start",
  },
  marks: {
    display: "flex",
    flexDirection: "column",
    alignItems: "center",
    justifyContent: "center",
    width: 36,
  },
  spread: { justifyContent: "space-between" },
  cross: { transform: "rotate(45deg)", color: theme.palette.error.dark },
  texts: {
    flex: 1,
    minWidth: 0,
    display: "flex",
    flexDirection: "column",
    justifyContent: "center",
    gap: theme.spacing(0.5),
    fontSize: 14,
  },
  line: { display: "flex", justifyContent: "space-between", gap: theme.spacing(2) },
  small: { color: theme.palette.text.secondary, fontSize: 12 },
  result: { fontVariantNumeric: "tabular-nums", textAlign: "end" },
  rejected: { color: theme.palette.error.dark },
}));

/** One entry of a sale history with the marks of its validation. */
export default function Step({ id, io, date, content, statusId, group, validations, onClick }: Props) {
  const { classes, cx } = useStyles();
  const isGrouped = group === 2;
  // There is at least one mark: without validations the list holds statusId alone, and an
  // undefined one is drawn as "Em validação".
  const states = validations.length ? validations.map((entry) => entry.statusId) : [statusId];

  // A state other than approved or rejected, undefined included, counts as still being validated.
  // The position serves as the key because several validations may share a state.
  const mark = (state: number | undefined, position: number) => {
    const name =
      state === SALE_STATUS.approved
        ? "Aprovada"
        : state === SALE_STATUS.rejected
          ? "Reprovada"
          : "Em validação";
    // A grouped entry has the same icon for every state, so size and colour tell them apart: a
    // rejected one is large and grey, one in validation is small in the colour of the approved.
    if (isGrouped) {
      const isLarge = state === SALE_STATUS.approved || state === SALE_STATUS.rejected;
      const style = {
        fontSize: isLarge ? 36 : 24,
        color: state === SALE_STATUS.rejected ? "#d3d3d3" : statusColors.verified,
      };
      return <CheckCircle key={position} titleAccess={name} sx={style} />;
    }
    // The cross is a plus sign that its class turns by 45 degrees.
    if (state === SALE_STATUS.rejected)
      return <Add key={position} titleAccess={name} className={classes.cross} />;
    const color = statusColors[state === SALE_STATUS.approved ? "verified" : "neutral"];
    return <CheckCircle key={position} titleAccess={name} sx={{ color }} />;
  };

  const result = () => {
    const [entry] = validations;
    // The reason takes the place of the points only when the refusal stands alone. Beside others
    // its reward is listed like theirs, so 5 and 0 read "5 + 0 pts".
    if (validations.length === 1 && entry?.statusId === SALE_STATUS.rejected) {
      return (
        <span className={cx(classes.result, !isGrouped && classes.rejected)}>
          {entry.statusDetail?.description}
        </span>
      );
    }
    return <span className={classes.result}>{validations.map(({ reward }) => reward).join(" + ")} pts</span>;
  };

  // Built from spans alone, because it may end up inside a button, where HTML allows no block
  // elements.
  const body = (
    <>
      <span className={cx(classes.marks, states.length > 1 && classes.spread)}>{states.map(mark)}</span>
      <span className={classes.texts}>
        <span className={cx(classes.line, classes.small)}>
          <span>{io || id}</span>
          <span>{date}</span>
        </span>
        <span className={classes.line}>
          <span>{content}</span>
          {validations.length > 0 && result()}
        </span>
      </span>
    </>
  );
  // Without a handler the row stays a plain div, which keeps it out of the tab order.
  return onClick ? (
    <ButtonBase className={classes.root} onClick={onClick}>
      {body}
    </ButtonBase>
  ) : (
    <div className={classes.root}>{body}</div>
  );
}
