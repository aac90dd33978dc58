/*
 * Draws each question as a radio group whose answer is the position of the option, as text.
 */
import Radio from "draft/atoms/Radio";
import RadioGroup from "draft/molecules/RadioGroup";
import type { useIdentityStep } from "shared/migration/steps";

/**
 * Taken from the hook's own result, so the two cannot drift apart.
 */
type Props = Pick<ReturnType<typeof useIdentityStep>, "questions">;

/** What only the consumer can answer. */
export default function MigrationQuestions({ questions }: Props) {
  // Labels serve as keys and so must differ between questions.
  return questions.map(({ label, options, value, onChange }) => (
    <RadioGroup key={label} label={label} value={value} onChange={(_, position) => onChange(position)}>
      {options.map((option, position) => (
        <Radio key={position} label={option} value={String(position)} divider={position > 0} />
      ))}
    </RadioGroup>
  ));
}
