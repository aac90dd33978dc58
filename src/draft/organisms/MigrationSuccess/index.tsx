import Success from "draft/molecules/Success";
import { phoneText } from "shared/format/phoneText";
import type { PaymentAnswer } from "stores";

interface Props {
  /** The line that has changed its plan: it may be that of an earlier customer. */
  phone: string;
  answer: PaymentAnswer;
}

/** Ends a migration well. */
export default function MigrationSuccess({ phone, answer }: Props) {
  const { tipColor, tipTitle, confirmation, tipMessage } = answer;
  const reminder = (
    <>
      {confirmation}
      <div>{phoneText(phone)}</div>
    </>
  );
  return <Success tipColor={tipColor} tipTitle={tipTitle} reminder={reminder} info={tipMessage} />;
}
