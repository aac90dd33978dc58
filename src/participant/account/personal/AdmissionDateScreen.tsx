/*
 * Lets the user correct the admission date in their details. The stored date is formatted to seed
 * the field, and the typed text is parsed on each render. The button stays disabled until the text
 * has changed and can be read as a date. The last check runs on submit, inside save, so a refusal
 * surfaces there like a failed write.
 */
import { DayFormatter, UserStore } from "@trevon/core";
import dayjs from "dayjs";
import { observer } from "mobx-react-lite";
import { readDate } from "shared/format/typed";
import { AccountForm } from "../frame/AccountForm";
import { DayField } from "../frame/DayField";
import { useFields } from "../frame/useFields";
import { refuse, saveDetail, useSaving } from "../frame/useSaving";

export const AdmissionDateScreen = observer(function AdmissionDateScreen() {
  const { values, isChanged, field } = useFields({
    admissionDate: DayFormatter(UserStore.logged?.userDetail?.admissionDate),
  });
  const { save, ...saving } = useSaving();
  const admissionDate = readDate(values.admissionDate);
  const handleSubmit = () => {
    // Nothing returns after the refusal, so it has to throw to keep saveDetail from running. The
    // comparison is with the present moment: the midnight of today passes, that of tomorrow is
    // refused.
    if (dayjs(admissionDate).isAfter(dayjs())) refuse("A data informada precisa ser anterior a data atual.");
    return saveDetail({ admissionDate });
  };
  return (
    <AccountForm
      {...saving}
      title="Admissão"
      disabled={!isChanged || !admissionDate}
      onSubmit={() => save(handleSubmit)}
    >
      <DayField
        {...field("admissionDate")}
        label="Data de admissão"
        helperText="Informe a sua data de admissão"
      />
    </AccountForm>
  );
});
