import { Box } from "@mui/material";

/** The rules that a refused password breaks, in the words of the backend. */
export function PasswordRule({ rules }: { rules?: string[] | null }) {
  if (!rules?.length) return null;
  return (
    <Box component="ul" sx={{ m: 0, pl: 2.5 }}>
      {rules.map((rule) => (
        <li key={rule}>{rule}</li>
      ))}
    </Box>
  );
}
