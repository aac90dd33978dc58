import type { MaskitoOptions } from "@maskito/core";
import { useMaskito } from "@maskito/react";
import { Button, useForkRef } from "@mui/material";
import { type FormRenderer, PlainTextField } from "@trevon/core";
import { type ComponentProps, useMemo } from "react";
import { keepsEnd } from "shared/format/masks";

function MaskedInput({ mask, ref, ...others }: ComponentProps<"input"> & { mask: MaskitoOptions["mask"] }) {
  // Options are rebuilt with a new mask alone, not on each render.
  const options = useMemo(() => keepsEnd({ mask }), [mask]);
  return <input {...others} ref={useForkRef(useMaskito({ options }), ref)} />;
}

export const formRenderer: FormRenderer = {
  Form: "form",
  TextField: PlainTextField,
  MaskedInput,
  Button,
  Label: "span",
};
