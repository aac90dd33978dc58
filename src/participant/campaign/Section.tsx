import { Paper, Skeleton, Stack } from "@mui/material";
import { type ReactNode, useId } from "react";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()((theme) => ({
  column: {
    display: "flex",
    flexDirection: "column",
    gap: theme.spacing(1.5),
    boxSizing: "border-box",
    width: "100%",
    maxWidth: 550 + 2 * 16,
    margin: "0 auto",
    padding: theme.spacing(2),
  },
  root: { display: "flex", flexDirection: "column", gap: theme.spacing(1) },
  heading: {
    display: "flex",
    alignItems: "center",
    justifyContent: "space-between",
    marginTop: theme.spacing(1),
    "& .MuiFormControlLabel-root": { marginRight: 0 },
  },
  title: {
    margin: 0,
    fontSize: 13,
    lineHeight: "16px",
    fontWeight: 400,
    color: theme.palette.text.secondary,
  },
  notice: {
    padding: theme.spacing(1.5, 2),
    border: `1px solid ${theme.palette.primary.main}`,
    borderRadius: 5,
    background: theme.palette.primary.transparency,
    fontSize: 16,
  },
}));

/** The column in which the pages of a campaign stand. */
export const Page = ({ children }: { children: ReactNode }) => (
  <div className={useStyles().classes.column}>{children}</div>
);

interface Props {
  title?: ReactNode;
  /** Beside the caption. */
  action?: ReactNode;
  children?: ReactNode;
}

/** A part of a page with its caption. */
export function Section({ title, action, children }: Props) {
  const { classes } = useStyles();
  const id = useId();
  return (
    <section className={classes.root} aria-labelledby={title ? id : undefined}>
      {title && (
        <div className={classes.heading}>
          <h2 id={id} className={classes.title}>
            {title}
          </h2>
          {action}
        </div>
      )}
      {children}
    </section>
  );
}

/** Says in the place of a panel what the participant has to know instead. */
export const Notice = ({ children }: { children: ReactNode }) => (
  <div className={useStyles().classes.notice}>{children}</div>
);

/** A card with an icon, a name and a bar, in outline. */
export const CardPlaceholder = () => (
  <Paper variant="outlined" sx={{ display: "flex", gap: 1.5, px: 2, py: 1.5 }}>
    <Skeleton variant="circular" width={40} height={40} />
    <Stack spacing={0.5} sx={{ flex: 1 }}>
      <Skeleton width="40%" />
      <Skeleton width="80%" />
      <Skeleton width="40%" />
    </Stack>
  </Paper>
);
