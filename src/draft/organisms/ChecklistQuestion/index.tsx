/*
 * Draws one row of a checklist: the status radios at the left, then the question as a button, then
 * small marks for a reminder, a picture and comments. The row holds no state; a chosen radio goes
 * to `onChangeStatus`, and a press on the text goes to `onClick`, so answering and opening are
 * separate actions. Rows are meant to stand under each other, and the one with `legend` adds
 * column names above its radios and its text.
 */
import ImageOutlined from "@mui/icons-material/ImageOutlined";
import ModeComment from "@mui/icons-material/ModeCommentOutlined";
import { ButtonBase, Radio, RadioGroup } from "@mui/material";
import { makeStyles } from "tss-react/mui";
import { ReminderChip } from "../ChecklistItem/ReminderChip";
import { type Status, statusColor, statuses } from "./statuses";

interface Props {
  /**
   * Used twice: as the visible text and as the accessible name of the radio group, which tells the
   * groups of several rows apart.
   */
  question: string;
  /** An item that nobody has answered is as it should be. */
  status?: Status | null;
  /** Without it the answer is only shown. */
  onChangeStatus?: (status: Status) => void;
  /** Names the columns: the first row of a group. */
  legend?: boolean;
  /**
   * Belongs to the text only; the radios and the marks lie outside the button and do not trigger
   * it.
   */
  onClick?: () => void;
  /** What the answer has beside its status. */
  comments?: boolean;
  /**
   * Only a flag here, unlike the picture key in `ChecklistAnswer`; it switches the icon on.
   */
  picture?: boolean;
  reminder?: Date | string | null;
}

/**
 * The sizes depend on each other. Three radios of 44 px make a fixed block of 132 px that neither
 * wraps nor shrinks, so the columns line up from row to row. The 16 px legend stands above 44 px
 * in both halves, which keeps a question of one line level with its radios.
 */
const useStyles = makeStyles()((theme) => ({
  root: { display: "flex", alignItems: "flex-end" },
  statuses: { flexWrap: "nowrap", flexShrink: 0, alignSelf: "flex-start" },
  status: { display: "flex", flexDirection: "column", alignItems: "center", width: 44 },
  radio: { width: 44, height: 44 },
  legend: { height: 16, fontSize: 12, lineHeight: "16px", color: theme.palette.text.secondary },
  item: {
    flex: 1,
    minWidth: 0,
    display: "flex",
    alignItems: "stretch",
    borderBottom: "1px solid #D8D8D8",
  },
  text: {
    flex: 1,
    minWidth: 0,
    flexDirection: "column",
    alignItems: "flex-start",
    padding: theme.spacing(0, 1),
    font: "inherit",
    fontSize: 12,
    lineHeight: 1.4,
    textAlign: "left",
  },
  question: { flex: 1, display: "flex", alignItems: "center", minHeight: 44 },
  marks: {
    display: "flex",
    flexDirection: "column",
    alignItems: "flex-end",
    justifyContent: "center",
    gap: 2,
    padding: theme.spacing(0.5, 1, 0.5, 0),
    color: "#909090",
    "& svg": { fontSize: 14 },
  },
}));

/** One question of a checklist with its answer at a glance. */
export default function ChecklistQuestion({
  question,
  status,
  onChangeStatus,
  legend,
  onClick,
  comments,
  picture,
  reminder,
}: Props) {
  // The legend shows the first letter of each label, so S, N and P. It is hidden from screen
  // readers because each input already carries the full label.
  const { classes } = useStyles();
  return (
    <div className={classes.root}>
      <RadioGroup
        row
        className={classes.statuses}
        aria-label={question}
        value={status || "SIM"}
        onChange={(_, value) => onChangeStatus?.(value as Status)}
      >
        {statuses.map(({ value, label, color }) => (
          <div key={value} className={classes.status}>
            {legend && (
              <span className={classes.legend} aria-hidden>
                {label[0]}
              </span>
            )}
            <Radio
              size="small"
              className={classes.radio}
              value={value}
              disabled={!onChangeStatus}
              sx={statusColor(color)}
              slotProps={{ input: { "aria-label": label } }}
            />
          </div>
        ))}
      </RadioGroup>
      <div className={classes.item}>
        <ButtonBase className={classes.text} onClick={onClick}>
          {legend && (
            <span className={classes.legend} aria-hidden>
              Item
            </span>
          )}
          <span className={classes.question}>{question}</span>
        </ButtonBase>
        <div className={classes.marks}>
          {reminder && <ReminderChip reminder={reminder} />}
          {picture && <ImageOutlined titleAccess="Com imagem" />}
          {comments && <ModeComment titleAccess="Com comentário" />}
        </div>
      </div>
    </div>
  );
}
