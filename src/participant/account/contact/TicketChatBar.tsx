/*
 * Draws the bar in which the next message of a ticket is typed and sent, or a photo is added. The
 * text lives with the parent: typing goes out through onChange and comes back as value, and
 * submitting the form calls onClick. A photo takes its own way: PhotoButton reports its progress
 * through setUploading and hands its answer to handleStored, which passes it on to onPhoto.
 */
import PhotoCamera from "@mui/icons-material/PhotoCameraOutlined";
import Send from "@mui/icons-material/Send";
import { CircularProgress, Fab, InputBase } from "@mui/material";
import { detailsOf, Form, UserStore } from "@trevon/core";
import { PhotoButton, TimedSnackbar } from "draft";
import { useState } from "react";
import type { SignAnswer } from "shared/upload/upload";
import { makeStyles } from "tss-react/mui";

interface Props {
  value: string;
  busy: boolean;
  onChange: (text: string) => void;
  /**
   * Gets no text: the parent holds it already and sends what it has.
   */
  onClick: () => void;
  /** Sends the photo that was uploaded. */
  onPhoto: (answer: SignAnswer) => Promise<void>;
}

const useStyles = makeStyles()(({ palette, spacing }) => ({
  // Keeps its place in the page, so that it hides no comment however much it grows.
  root: {
    position: "sticky",
    bottom: 0,
    marginTop: "auto",
    display: "flex",
    justifyContent: "center",
    alignItems: "flex-end",
    gap: spacing(1),
    padding: spacing(1, 2),
    paddingBottom: "max(8px, env(safe-area-inset-bottom))",
    borderTop: `1px solid ${palette.divider}`,
    backgroundColor: palette.background.paper,
  },
  field: {
    flex: "0 1 544px",
    padding: spacing(0.25, 0.5, 0.25, 2),
    borderRadius: 24,
    backgroundColor: palette.grey[100],
    "&.Mui-focused": { outline: `2px solid ${palette.secondary.main}` },
  },
  send: { flex: "none", boxShadow: "none" },
}));

/**
 * Also the field's accessible name, as no label is drawn. The tests find the field by this text.
 */
const placeholder = "Digite a mensagem...";

export function TicketChatBar({ value, busy, onChange, onClick, onPhoto }: Props) {
  const { classes } = useStyles();
  const [uploading, setUploading] = useState(false);
  const [isUploaded, setUploaded] = useState(false);
  // Turns off the photo button and sending alike. A running upload blocks sending as well, while
  // the text field stays open through all of this.
  const disabled = busy || UserStore.adminLogin;

  // A failure that was answered is thrown on, so that PhotoButton learns of it. An unanswered one
  // ends here, without the success notice, since setUploaded comes after the await.
  const handleStored = async (answer: SignAnswer) => {
    try {
      await onPhoto(answer);
      setUploaded(true);
    } catch (failure) {
      // Without an answer it may stand in the thread: the button would send it a second time.
      if (!detailsOf(failure).unanswered) throw failure;
    }
  };
  return (
    <>
      <Form className={classes.root} onSubmit={() => onClick()}>
        <InputBase
          multiline
          maxRows={5}
          className={classes.field}
          placeholder={placeholder}
          slotProps={{ input: { "aria-label": placeholder } }}
          value={value}
          onChange={({ target }) => onChange(target.value)}
          endAdornment={
            <PhotoButton
              icon={<PhotoCamera />}
              disabled={disabled}
              onUploading={setUploading}
              beforeFinish={handleStored}
            />
          }
        />
        <Fab
          type="submit"
          size="medium"
          color="secondary"
          aria-label="Enviar"
          className={classes.send}
          disabled={disabled || uploading}
        >
          {busy ? <CircularProgress size={24} aria-label="Carregando..." /> : <Send />}
        </Fab>
      </Form>
      <TimedSnackbar
        open={isUploaded}
        message="Upload concluido com sucesso"
        autoHideDuration={2000}
        style={{ bottom: 80 }}
        onClose={() => setUploaded(false)}
      />
    </>
  );
}
