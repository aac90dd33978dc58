import { Paper, type PaperProps, Skeleton, Stack, Typography } from "@mui/material";
import type { ReactNode } from "react";

interface Props {
  title?: ReactNode;
  /** Under the title. */
  intro?: ReactNode;
  sx?: { pb: number };
  children?: ReactNode;
}

/** The column in which the pages of the account stand. */
export const AccountPage = ({ title, intro, sx, children }: Props) => (
  <Stack
    spacing={2}
    useFlexGap
    sx={{ width: 1, maxWidth: 700 + 2 * 16, mx: "auto", p: 2, "& > .MuiAlert-root": { m: 0 }, ...sx }}
  >
    {title && (
      <div>
        <Typography variant="h6" component="h2" sx={{ lineHeight: 1.3, overflowWrap: "anywhere" }}>
          {title}
        </Typography>
        {intro && (
          <Typography variant="body2" component="div" color="textSecondary" sx={{ mt: 0.5 }}>
            {intro}
          </Typography>
        )}
      </div>
    )}
    {children}
  </Stack>
);

export const Card = (props: PaperProps) => (
  <Paper variant="outlined" style={{ overflow: "hidden" }} {...props} />
);

/** Stands for a card of rows that is still loading. */
export const CardPlaceholder = ({ rows = 3 }: { rows?: number }) => (
  <Skeleton variant="rounded" height={rows * 72} role="progressbar" aria-label="Carregando..." />
);
