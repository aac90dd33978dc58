/*
 * Lays out one checklist item as a column of titled sections: instructions, status, comments,
 * picture, reminder and the date of the last evaluation. It keeps no answer of its own: values
 * come in through props, and each change goes straight out through the matching callback, so the
 * parent must pass the new value back. `Section` gives each part its heading, and `editable`
 * decides for all the inputs at once whether they respond. The status choices and their colours
 * come from the list that `ChecklistQuestion` uses as well.
 */
import { RadioGroup } from "@mui/material";
import Dropfile from "components/molecules/Dropfile";
import dayjs from "dayjs";
import Radio from "draft/atoms/Radio";
import Reminder from "draft/molecules/Reminder";
import TextField from "draft/molecules/TextField";
import { type ReactNode, useId } from "react";
import { makeStyles } from "tss-react/mui";
import { type Status, statusColor, statuses } from "../ChecklistQuestion/statuses";

interface Props {
  description: string;
  /**
   * Null, undefined and an empty string drop the section together with its heading.
   */
  instructions?: string | null;
  /**
   * Without a status the radio SIM is shown as chosen, but the default itself calls nothing; only
   * a change by the user reaches `onChangeStatus`.
   */
  status?: Status | null;
  onChangeStatus?: (status: Status) => void;
  comments?: string | null;
  onChangeComments?: (comments: string) => void;
  /** The key of the stored picture. */
  picture?: string | null;
  /**
   * Handed to `Dropfile` as its `onUploadFinish`, so it is separate from `onUploading`, which
   * reports the progress state.
   */
  onChangePicture?: (picture: string | null) => void;
  /** True while a picture is on its way. */
  onUploading?: (uploading: boolean) => void;
  reminder?: Date | string | null;
  /** The days from now that are offered. */
  reminderDays?: number[];
  onChangeReminder?: (reminder: Date | null) => void;
  /** When the item was last evaluated. */
  lastSave?: Date | string | null;
  /**
   * Counts as true when left out. False disables the radios, the text field and the picture, and
   * makes the reminder inert.
   */
  editable?: boolean;
}

/**
 * Shared by both components below: `title` serves `Section`, the rest serves the answer.
 */
const useStyles = makeStyles()((theme) => ({
  root: {
    display: "flex",
    flexDirection: "column",
    gap: theme.spacing(3),
    boxSizing: "border-box",
    width: "100%",
    maxWidth: 500,
    margin: "0 auto",
    padding: theme.spacing(2),
    // The answers of others are there to be read.
    "& textarea.Mui-disabled": { WebkitTextFillColor: theme.palette.text.secondary },
    "& .MuiFormControlLabel-label.Mui-disabled": { color: theme.palette.text.secondary },
  },
  description: { margin: 0, fontSize: 24, lineHeight: 1.3, fontWeight: 700, overflowWrap: "break-word" },
  title: {
    margin: theme.spacing(0, 0, 1),
    fontSize: 12,
    fontWeight: 400,
    letterSpacing: 2,
    textTransform: "uppercase",
    color: "#6D6D6D",
  },
  off: { opacity: 0.5, pointerEvents: "none" },
}));

/** The whole answer to one item of a checklist. */
export default function ChecklistAnswer({
  description,
  instructions,
  status,
  onChangeStatus,
  comments,
  onChangeComments,
  picture,
  onChangePicture,
  onUploading,
  reminder,
  reminderDays,
  onChangeReminder,
  lastSave,
  editable = true,
}: Props) {
  // `Reminder` is given no disabled flag, so a wrapper freezes it. `inert` keeps the keyboard
  // focus out too, which `pointerEvents` in `off` could not do alone; `off` adds the faded look.
  const { classes } = useStyles();
  return (
    <div className={classes.root}>
      <h2 className={classes.description}>{description}</h2>
      {instructions && <Section title="Instruções">{instructions}</Section>}
      <Section title="status de conformidade">
        <RadioGroup
          row
          aria-label="Status de conformidade"
          value={status || "SIM"}
          onChange={(_, value) => onChangeStatus?.(value as Status)}
        >
          {statuses.map(({ value, label, color }) => (
            <Radio key={value} value={value} label={label} disabled={!editable} sx={statusColor(color)} />
          ))}
        </RadioGroup>
      </Section>
      <Section title="comentarios">
        <TextField
          label="Adicionar comentário"
          size="small"
          multiline
          minRows={2}
          disabled={!editable}
          value={comments}
          onChange={onChangeComments}
        />
      </Section>
      <Section title="anexo">
        <Dropfile
          imageOnly
          label="Adicionar imagem"
          folder="checklist/"
          disabled={!editable}
          value={picture}
          onUploadFinish={onChangePicture}
          onUploading={onUploading}
        />
      </Section>
      <Section title="Criar lembrete">
        <div inert={!editable} className={editable ? undefined : classes.off}>
          <Reminder days={reminderDays} reminder={reminder} onChange={onChangeReminder} />
        </div>
      </Section>
      <Section title="data da última avaliação">
        {lastSave ? dayjs(lastSave).format("DD/MM/YYYY") : "-"}
      </Section>
    </div>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  const { classes } = useStyles();
  // Each section on the page needs its own id, or `aria-labelledby` would point at the heading of
  // another one.
  const id = useId();
  return (
    <section aria-labelledby={id}>
      <h3 id={id} className={classes.title}>
        {title}
      </h3>
      {children}
    </section>
  );
}
