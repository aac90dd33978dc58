/*
 * Fills each text from `data` and hands the results to ResumeCard. No data means loading; once
 * there is data, a single missing value marks the whole card unavailable.
 */
import { observer } from "mobx-react-lite";
import ResumeCard, { type Props as CardProps } from "../ResumeCard";
import { fillTemplate } from "./fillTemplate";

type TextName = Exclude<keyof CardProps, "variant" | "busy" | "unavaiable">;

interface Props extends Partial<Record<TextName, string>>, Pick<CardProps, "variant"> {
  /** Nothing while it loads. */
  data?: object | null;
}

/** A figure card whose texts take their values from a record. */
export default observer(function ResumeCardBusy({ data, variant, ...templates }: Props) {
  // Icon names pass through here too; a text without placeholders comes back unchanged.
  const filled = Object.entries(templates).map(
    ([name, template]) => [name, fillTemplate(template ?? "", data)] as const,
  );
  // Placeholders also fail while data is absent, so `unavaiable` has to check for data first.
  return (
    <ResumeCard
      {...Object.fromEntries(filled.map(([name, { text }]) => [name, text]))}
      variant={variant}
      busy={!data}
      unavaiable={Boolean(data) && filled.some(([, { failed }]) => failed)}
    />
  );
});
