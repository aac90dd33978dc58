/*
 * Asks for the cash price and the instalments, and passes each change to the survey at once
 * instead of collecting them until the form is submitted. What is typed and what is stored differ,
 * so the field keeps its own text beside the value in `inputDetail`. Submitting, by button or
 * Enter, moves the survey on.
 */
import { Typography } from "@mui/material";
import { MaskNumber } from "components";
import { Field, FooterBar } from "draft";
import { observer } from "mobx-react-lite";
import { type ComponentProps, useState } from "react";
import { MaskDigits } from "shared/format/masks";
import { readNumber } from "shared/format/typed";
import type { ProductSurvey } from "./ProductSurvey";

/**
 * Each name is also the key in `inputDetail`, both for reading the value and for
 * `handleChangeInfo`.
 */
const fields = [
  { name: "cashValue", label: "Valor à vista", mask: MaskNumber, adornment: "R$" },
  { name: "countInvoices", label: "Nº de parcelas", mask: MaskDigits },
  { name: "invoicesValue", label: "Valor das parcelas", mask: MaskNumber, adornment: "R$" },
];

export const SurveyPriceStep = observer(function SurveyPriceStep({ survey }: { survey: ProductSurvey }) {
  const { inputDetail } = survey;
  return (
    <form
      noValidate
      onSubmit={(event) => {
        // Otherwise the browser would submit the form itself and reload the page.
        event.preventDefault();
        survey.handleProductInfo();
      }}
    >
      <Typography component="h1" variant="subtitle1" sx={{ px: 2 }}>
        Digite abaixo as informações do produto
      </Typography>
      {fields.map(({ name, ...field }) => (
        <NumberField
          key={name}
          {...field}
          name={name}
          value={inputDetail[name]}
          onChange={(value) => survey.handleChangeInfo(name, value)}
        />
      ))}
      <FooterBar
        secondaryButton
        secondaryLabel="Voltar"
        onSecondaryClick={survey.handleBack}
        primaryButton
        typeButton="submit"
        label="Próximo"
        disabled={fields.some(({ name }) => !inputDetail[name])}
      />
    </form>
  );
});

interface Props extends Omit<ComponentProps<typeof Field>, "value" | "onChange"> {
  /** "1699.9" */
  value?: string | number;
  onChange: (value: string) => void;
}

/** Shows the number as it is written here, and hands it on as programs write it. */
function NumberField({ value, onChange, ...others }: Props) {
  // Taken from the stored value on mounting only. Later the typed text leads, so a half-written
  // number is not rewritten under the cursor.
  const [text, setText] = useState<string | number>(value ? Number(value) : "");
  return (
    <Field
      {...others}
      autoComplete="off"
      value={text}
      errorText={readNumber(String(text)) === undefined && "Valor inválido"}
      onChange={({ target }) => {
        setText(target.value);
        // Text that cannot be read is stored as empty, which keeps "Próximo" disabled.
        onChange(readNumber(target.value) ?? "");
      }}
    />
  );
}
