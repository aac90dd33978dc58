/*
 * Draws one text input per key of `labels` in a full-screen dialog that a parent opens by calling
 * `open()` on a ref. What is typed gathers in local state, and a submit hands it to `onSubmit`
 * together with a `finish` callback. The dialog stays open until the caller runs that callback, so
 * a failed request can show its `errors` beside the texts.
 */
import { Stack } from "@mui/material";
import { Form } from "@trevon/core";
import Input from "draft/atoms/Input";
import SlideUpTransition from "draft/atoms/SlideUpTransition";
import BusyButton from "draft/molecules/BusyButton";
import Dialog from "draft/molecules/Dialog";
import { type Ref, useImperativeHandle, useState } from "react";

export interface Opener {
  /** The screen opens the window through it. */
  ref?: Ref<{ open: () => void }>;
}

interface Props<Name extends string> extends Opener {
  title: string;
  /**
   * The keys decide which inputs appear and in what order; the first one takes the focus.
   */
  labels: Record<Name, string>;
  type?: "password";
  initialTexts?: Partial<Record<Name, string | null>>;
  errors?: Partial<Record<Name, string>>;
  busy?: boolean;
  /** Without it the button only closes the window. `finish` closes it and empties its fields. */
  onSubmit?: (texts: Partial<Record<Name, string | null>>, finish: () => void) => void;
}

/** A few fields of the participant's profile on a whole screen; they keep their texts between openings. */
export default function ProfileDialog<Name extends string>({
  ref,
  title,
  labels,
  type,
  initialTexts = {},
  errors,
  busy,
  onSubmit,
}: Props<Name>) {
  const [open, setOpen] = useState(false);
  // Read on the first render only: a later change of `initialTexts` does not reach the inputs. A
  // field that has neither an initial text nor been typed in has no key here, so `onSubmit` must
  // expect gaps.
  const [texts, setTexts] = useState(initialTexts);
  useImperativeHandle(ref, () => ({ open: () => setOpen(true) }), []);

  const close = () => setOpen(false);
  // Resets to no texts at all, not to `initialTexts`, so the next opening starts blank.
  const finish = () => {
    close();
    setTexts({});
  };
  return (
    <Dialog open={open} title={title} fullScreen slots={{ transition: SlideUpTransition }} onClose={close}>
      <Form onSubmit={() => (onSubmit ? onSubmit(texts, finish) : close())}>
        <Stack spacing={2} sx={{ maxWidth: 700, mx: "auto" }}>
          {(Object.keys(labels) as Name[]).map((name, index) => (
            <Input
              key={name}
              name={name}
              type={type}
              label={labels[name]}
              autoFocus={index === 0}
              value={texts[name] ?? ""}
              errorText={errors?.[name]}
              onChange={({ target }) => setTexts({ ...texts, [name]: target.value })}
            />
          ))}
          <BusyButton type="submit" variant="contained" busy={busy}>
            Salvar Alteração
          </BusyButton>
        </Stack>
      </Form>
    </Dialog>
  );
}
