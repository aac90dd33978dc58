/*
 * Takes a mobile number in two masked fields and accepts it once both hold the same complete text.
 * The first text lives in the exchange, the second only in this component, so a new mount starts
 * with an empty confirmation. A change in either field goes through one handler that judges the
 * pair.
 */
import { Stack } from "@mui/material";
import { Input } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { digitsOf } from "shared/format/digitsOf";
import { PhoneMaskInput } from "shared/format/masks";
import type { DeliveryProps } from "./delivery";

/**
 * The length with the mask's signs, 15, and not the 11 digits alone.
 */
const COMPLETE = "(11) 98765-4321".length;

/** The number is typed twice: credit sent to a stranger does not come back. */
export const PhoneDeliveryInput = observer(function PhoneDeliveryInput({
  model,
  onChangeValidationState,
  onKeyPress,
}: DeliveryProps) {
  const [confirmation, setConfirmation] = useState("");
  const typed = model.g("inputDetail.phone") ?? "";

  // Each field passes its new text with the other's current one, so the comparison does not lag a
  // render behind.
  const handleChange = (phone: string, repeated: string) => {
    const isValid = phone.length === COMPLETE && phone === repeated;
    // The phone is written even while incomplete, because the first field shows it from there;
    // `input` gets the bare digits, such as 11987654321, only when both match.
    model.set({ inputDetail: { phone }, ...(isValid && { input: digitsOf(phone) }) });
    setConfirmation(repeated);
    onChangeValidationState(isValid);
  };
  const field = {
    type: "tel",
    autoComplete: "off",
    mask: PhoneMaskInput,
    placeholder: "11 Digitos",
    helperText: "Digite o número de telefone celular + DDD.",
    onKeyDown: onKeyPress,
  };
  return (
    <Stack spacing={2}>
      <Input
        {...field}
        label="Telefone"
        value={typed}
        onChange={({ target }) => handleChange(target.value, confirmation)}
      />
      <Input
        {...field}
        label="Confirmação de Telefone"
        value={confirmation}
        error={confirmation.length === COMPLETE && confirmation !== typed}
        onChange={({ target }) => handleChange(typed, target.value)}
      />
    </Stack>
  );
});
