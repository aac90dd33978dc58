/*
 * Edits the bank details of the working record: bank, account type, and the branch and account
 * numbers with their digits. Each input gets its value and its change handler from `field`, called
 * with the path of the property, so this section keeps no state of its own and reports changes
 * through the props it was given.
 */
import { MenuItem, Stack } from "@mui/material";
import { FormSection } from "components";
import { Select, TextField } from "draft";
import { observer } from "mobx-react-lite";
import { fieldsOfSection, type WorkingRecordProps } from "office/registry/sectionFields";
import { accountTypeNames, banksStore, type UserModel } from "stores";
import { OptionalSelect } from "./OptionalSelect";

/**
 * Each entry draws two inputs: one for `path` and one for the same path with "Digit" added, so
 * "userDetail.agency" also edits "userDetail.agencyDigit". A new entry needs both properties on
 * the record.
 */
const NUMBERS = [
  { path: "userDetail.agency", label: "Agência", digitLabel: "Dígito agência" },
  { path: "userDetail.account", label: "Conta", digitLabel: "Dígito conta" },
];

export const UserBankSection = observer(function UserBankSection(props: WorkingRecordProps<UserModel>) {
  // The observer around this component redraws it when the values read here change on the record.
  const field = fieldsOfSection(props);
  return (
    <FormSection
      title="Dados bancários"
      subtitle="Defina os dados bancários para recebimento de prêmiação TED."
    >
      <Stack direction="row" spacing={2}>
        <OptionalSelect label="Banco" records={() => banksStore.all()} {...field("userDetail.bankId")} />
        <Select label="Tipo de conta" {...field("userDetail.accountType")}>
          <MenuItem value="">&nbsp;</MenuItem>
          {Object.entries(accountTypeNames).map(([value, label]) => (
            <MenuItem key={value} value={value}>
              {label}
            </MenuItem>
          ))}
        </Select>
      </Stack>
      {NUMBERS.map(({ path, label, digitLabel }) => (
        <Stack key={path} direction="row" spacing={2}>
          <TextField label={label} placeholder={label} {...field(path)} />
          <TextField
            label={digitLabel}
            placeholder={digitLabel}
            sx={{ width: "40%" }}
            {...field(`${path}Digit`)}
          />
        </Stack>
      ))}
    </FormSection>
  );
});
