/*
 * Edits a store's address: street, city and state come from a CEP lookup, and only number and
 * complement are typed. Each change of the CEP field writes the code to the working record and
 * offers it to the lookup, whose answer replaces the former address or leaves a failure message
 * under the field. While a failure stands or the code is incomplete, useRefusal is given a message
 * for the input.
 */
import { Stack } from "@mui/material";
import { failureMessage } from "@trevon/core";
import { FormSection } from "components";
import { TextField } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { digits, masked } from "shared/format/masks";
import { usePostalCodeLookup } from "shared/hooks/usePostalCodeLookup";
import { useRefusal } from "shared/hooks/useRefusal";
import type { StoreModel } from "stores";
import { fieldsOfSection, type WorkingRecordProps } from "../sectionFields";

/**
 * For the fields that the lookup fills; typing in them could put the address out of step with the
 * CEP.
 */
const READ_ONLY = { slotProps: { input: { readOnly: true, sx: { bgcolor: "grey.100" } } } };

/** As stores keep it, without the hyphen. */
const MaskCepDigits = masked(digits("########"));

/** Nothing of the former street stays. */
const NO_ADDRESS = { address: null, district: null, cityId: null, city: null };

export const StoreAddressSection = observer(function StoreAddressSection(
  props: WorkingRecordProps<StoreModel>,
) {
  const { model, handleChange } = props;
  const field = fieldsOfSection(props);
  const [failure, setFailure] = useState("");
  // True while the field holds a text that handleCep did not accept; an empty field does not count
  // as partial.
  const [isPartial, setIsPartial] = useState(false);
  // The street is still that of the CEP before.
  const input = useRefusal(failure || (isPartial ? "Informe os 8 dígitos do CEP" : ""));
  // The order of the spreads matters: the current contactData keeps phone and number, NO_ADDRESS
  // clears the old street and city, and `found` goes last. A CEP found without a street thus ends
  // with a null address, not the street of the one before. The working record is read when the
  // answer arrives, so that edits made during the lookup are kept.
  const { busy, handleCep } = usePostalCodeLookup({
    onFound: (found) =>
      handleChange("contactData")({ ...model.workingModel?.get("contactData"), ...NO_ADDRESS, ...found }),
    onFailure: (reason) => setFailure(failureMessage(reason)),
  });

  const postalCode = field("contactData.postalCode");
  // The former failure is dropped on every change, as it belongs to the code before.
  const handlePostalCode = (text: string) => {
    postalCode.onChange(text);
    setFailure("");
    setIsPartial(!handleCep(text) && text !== "");
  };

  return (
    <FormSection title="Endereço" subtitle="Defina as informações de logradouro.">
      <TextField
        label="CEP"
        placeholder="Digite o CEP e clique em buscar"
        sx={{ maxWidth: 320 }}
        inputRef={input}
        mask={MaskCepDigits}
        value={postalCode.value}
        onChange={handlePostalCode}
        error={failure !== ""}
        helperText={busy ? "Buscando..." : failure || " "}
      />
      <Stack direction="row" spacing={2}>
        <TextField label="Rua" placeholder="Rua" {...READ_ONLY} {...field("contactData.address")} />
        <TextField
          label="Número"
          placeholder="Informe o número do endereço"
          sx={{ width: "50%" }}
          {...field("contactData.addressNumber")}
        />
      </Stack>
      <Stack direction="row" spacing={2}>
        <TextField label="Cidade" placeholder="Cidade" {...READ_ONLY} {...field("contactData.city.name")} />
        <TextField
          label="EStado"
          placeholder="Estado"
          {...READ_ONLY}
          {...field("contactData.city.state.initials")}
        />
        <TextField
          label="Complemento"
          placeholder="Informe o complemento do endereço"
          {...field("contactData.addressDetail")}
        />
      </Stack>
    </FormSection>
  );
});
