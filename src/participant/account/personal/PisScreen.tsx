/*
 * Edits the PIS number. Eleven digits enable the button, while the check digit is tested on
 * submit, inside save, where a refusal can be reported.
 */
import { Field } from "draft";
import { observer } from "mobx-react-lite";
import { PisMaskInput } from "shared/format/masks";
import { AccountForm } from "../frame/AccountForm";
import { detailTexts, useFields } from "../frame/useFields";
import { saveDetail, useSaving } from "../frame/useSaving";
import { checkPis, isPisComplete, pisHint } from "./pis";

export const PisScreen = observer(function PisScreen() {
  const { values, field } = useFields(detailTexts("pis"));
  const { save, ...saving } = useSaving();
  // The check comes first and throws on a bad number, so saveDetail is not reached. The first ten
  // digits of 12345678900 weigh 231, a multiple of 11, which calls for a final 0: 12345678901
  // enables the button but is refused here.
  const handleSubmit = () => {
    checkPis(values.pis);
    return saveDetail(values);
  };
  return (
    <AccountForm
      {...saving}
      title="Pis"
      disabled={!isPisComplete(values.pis)}
      onSubmit={() => save(handleSubmit)}
    >
      <Field {...field("pis")} label="PIS" mask={PisMaskInput} helperText={pisHint(values.pis)} />
    </AccountForm>
  );
});
