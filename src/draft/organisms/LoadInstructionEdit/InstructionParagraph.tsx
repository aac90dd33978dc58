/*
 * Prints a titled paragraph of instructions, followed by its observations in smaller, paler type.
 */
import { Typography } from "@mui/material";

interface Props {
  title: string;
  text: string;
  observations?: string[];
}

/**
 * Each observation is its own key, so the texts within one paragraph must differ. Without
 * observations nothing follows the text.
 */
export function InstructionParagraph({ title, text, observations = [] }: Props) {
  return (
    <div>
      <Typography component="h3" sx={{ fontWeight: 500 }}>
        {title}
      </Typography>
      <Typography variant="body2">{text}</Typography>
      {observations.map((observation) => (
        <Typography key={observation} variant="caption" component="p" color="textSecondary">
          {observation}
        </Typography>
      ))}
    </div>
  );
}
