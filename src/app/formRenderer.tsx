import type { MaskitoOptions } from "@maskito/core";
import { useMaskito } from "@maskito/react";
import { Button, useForkRef } from "@mui/material";
import { type FormRenderer, PlainTextField } from "@trevon/core";
import { type ComponentProps, useMemo } from "react";

function MaskedInput({ mask, ref, ...others }: ComponentProps<"input"> & { mask: MaskitoOptions["mask"] }) {
  const options = useMemo(() => ({ mask }), [mask]);
  return <input {...others} ref={useForkRef(useMaskito({ options }), ref)} />;
}

export const formRenderer: FormRenderer = {
  Form: "form",
  TextField: PlainTextField,
  MaskedInput,
  Button,
  Label: "span",
};
