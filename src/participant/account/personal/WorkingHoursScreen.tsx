/*
 * Edits the weekly working hours. The text is kept as typed and judged on each render: only digits
 * with a value above zero count, so "40" passes while "0" and "44,5" do not. The same verdict
 * drives the error text and, together with a real change, the button.
 */
import { Field } from "draft";
import { observer } from "mobx-react-lite";
import { MaskFigure } from "shared/format/masks";
import { AccountForm } from "../frame/AccountForm";
import { detailTexts, useFields } from "../frame/useFields";
import { saveDetail, useSaving } from "../frame/useSaving";

export const WorkingHoursScreen = observer(function WorkingHoursScreen() {
  const { values, isChanged, field } = useFields(detailTexts("workingHours"));
  const { save, ...saving } = useSaving();
  // The handler is taken out so that the input below can put a limit before it: up to three
  // characters are passed on, and a change that would make four is dropped whole.
  const { onChange, ...hours } = field("workingHours");
  // A comma or a point stays to be seen: without it "44,5" would become 445.
  const isValid = /^\d+$/.test(hours.value) && Number(hours.value) > 0;
  return (
    <AccountForm
      {...saving}
      title="Carga horária"
      disabled={!isChanged || !isValid}
      onSubmit={() => save(() => saveDetail(values))}
    >
      <Field
        {...hours}
        mask={MaskFigure}
        label="Carga horária de trabalho"
        helperText="Informe a sua carga horária semanal (em horas)"
        errorText={hours.value !== "" && !isValid && "O valor informado não é valido"}
        slotProps={{ htmlInput: { inputMode: "numeric" } }}
        onChange={(event) => event.target.value.length <= 3 && onChange(event)}
      />
    </AccountForm>
  );
});
