/*
 * Collects the admission date and the work booklet, and outside the step-by-step walk also the
 * PIS. On mounting it has a missing PIS looked up, which may fill in the stored number while the
 * user is typing. A submit therefore sends the booklet and the date in full, but other fields only
 * if they were edited.
 */
import { DayFormatter, UserStore, useLoad } from "@trevon/core";
import { Field } from "draft";
import { observer } from "mobx-react-lite";
import { PisMaskInput } from "shared/format/masks";
import { readDate } from "shared/format/typed";
import { AccountForm, type StepProps } from "../frame/AccountForm";
import { DayField } from "../frame/DayField";
import { SelectField } from "../frame/SelectField";
import { detailTexts, useFields } from "../frame/useFields";
import { saveDetail, useSaving } from "../frame/useSaving";
import { federativeUnits } from "./options";
import { checkPis, isPisComplete, pisHint, requestMissingPis } from "./pis";

export const WorkDataScreen = observer(function WorkDataScreen(step: StepProps) {
  const { values, changes, field } = useFields({
    ...detailTexts("workPassport", "workPassportSerie", "workPassportState", "pis"),
    workStartDate: DayFormatter(UserStore.logged?.userDetail?.workStartDate),
  });
  const { save, ...saving } = useSaving(step);
  // It writes: asked again after each failure, it would never end.
  useLoad(requestMissingPis, [], undefined, { isEdited: true });

  // The PIS and the date follow rules of their own; what remains in booklet is required as plain
  // text that is not blank.
  const { pis, workStartDate, ...booklet } = values;
  const day = readDate(workStartDate);
  // Within the walk handleChangeStep is given, and the PIS is then neither shown nor able to hold
  // back the button.
  const asksPis = !step.handleChangeStep;
  // An empty PIS is fine and so are eleven digits, but a number broken off at seven keeps the
  // button disabled.
  const isFilled =
    day && Object.values(booklet).every((text) => text.trim()) && (!asksPis || !pis || isPisComplete(pis));
  // The order of the spreads matters: workStartDate comes last to replace the text of the field,
  // which changes may hold, with midnight UTC of the day. The button guarantees that day could be
  // read, otherwise the text would start with an empty or missing day.
  const handleSubmit = () => {
    checkPis(pis);
    // The PIS only if it was typed: the registry may be filling it in at this moment.
    return saveDetail({ ...changes, ...booklet, workStartDate: `${day}T00:00:00.000Z` });
  };
  return (
    <AccountForm
      {...saving}
      {...step}
      title="Informações de trabalho"
      disabled={!isFilled}
      onSubmit={() => save(handleSubmit)}
    >
      <DayField
        {...field("workStartDate")}
        label="Data de admissão"
        placeholder="Digite a data de admissão"
      />
      <Field
        {...field("workPassport")}
        label="CTPS"
        placeholder="Informe o número da CTPS"
        slotProps={{ htmlInput: { maxLength: 8 } }}
      />
      <Field
        {...field("workPassportSerie")}
        label="Série (CTPS)"
        placeholder="Informa a série"
        slotProps={{ htmlInput: { maxLength: 5 } }}
      />
      <SelectField {...field("workPassportState")} label="UF emitido:" options={federativeUnits} />
      {asksPis && <Field {...field("pis")} label="PIS" mask={PisMaskInput} helperText={pisHint(pis)} />}
    </AccountForm>
  );
});
