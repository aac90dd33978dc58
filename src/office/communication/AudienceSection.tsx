/*
 * Asks for the kind of audience with one radio button per choice and reports the key that is
 * picked; the caller keeps the value.
 */
import { FormControlLabel, Radio, RadioGroup } from "@mui/material";
import { FormSection } from "components";
import type { ReactNode } from "react";

interface Props<Key> {
  choices: { key: Key; label: string }[];
  value: Key | undefined;
  onChange: (key: Key) => void;
  /** Stand above the choices. */
  children?: ReactNode;
}

/**
 * Radio buttons report plain strings. The cast to Key holds because the only values offered are
 * the keys of the choices.
 */
export function AudienceSection<Key extends string>({ choices, value, onChange, children }: Props<Key>) {
  return (
    <FormSection
      title="Público alvo"
      subtitle="Selecione abaixo o grupo de usuários para qual a notificação será enviada"
    >
      {children}
      <RadioGroup aria-label="Público alvo" value={value} onChange={(_, key) => onChange(key as Key)}>
        {choices.map(({ key, label }) => (
          <FormControlLabel key={key} value={key} label={label} control={<Radio />} />
        ))}
      </RadioGroup>
    </FormSection>
  );
}
