import type { ComponentProps } from "react";
import { makeStyles } from "tss-react/mui";
import RadioGroup from "../RadioGroup";

interface Props extends Omit<ComponentProps<typeof RadioGroup>, "label" | "title" | "classes"> {
  /** The question. Its answers are the children, one `Radio` each. */
  title: string;
}

const useStyles = makeStyles()({ title: { fontSize: 18, fontWeight: 500 } });

/** A quiz question over its answers. */
export default function QuestionQuiz({ title, ...others }: Props) {
  const { classes } = useStyles();
  return <RadioGroup {...others} label={title} classes={{ label: classes.title }} />;
}
