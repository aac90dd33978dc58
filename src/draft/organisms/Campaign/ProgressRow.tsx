import { Skeleton } from "@mui/material";
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

interface Props {
  icon?: ReactNode;
  /** Under the bar. */
  figures?: ReactNode;
  /** The bar. */
  children: ReactNode;
}

const useStyles = makeStyles()((theme) => ({
  root: { display: "flex", alignItems: "center", gap: theme.spacing(1), minHeight: 40 },
  icon: { display: "grid", placeItems: "center start", flexShrink: 0, width: 28 },
  content: { flex: 1, minWidth: 0 },
  figures: {
    minHeight: 18,
    paddingTop: 2,
    color: theme.palette.primary.main,
    fontSize: 12,
    lineHeight: "16px",
    fontWeight: 500,
    fontVariantNumeric: "tabular-nums",
  },
}));

/** One line of progress on a campaign card. */
export function ProgressRow({ icon, figures, children }: Props) {
  const { classes } = useStyles();
  return (
    <div className={classes.root}>
      {icon && <div className={classes.icon}>{icon}</div>}
      <div className={classes.content}>
        {children}
        {figures && <div className={classes.figures}>{figures}</div>}
      </div>
    </div>
  );
}

/** Keeps the place of a line of progress, so that the cards below stay where they are. */
export function ProgressPlaceholder({ isCircular }: { isCircular?: boolean }) {
  return (
    <>
      <ProgressRow icon={<Skeleton variant="circular" width={28} height={28} animation={false} />}>
        <Skeleton width="80%" height={16} animation={false} />
        <Skeleton width="40%" height={16} animation={false} />
      </ProgressRow>
      {isCircular && <Skeleton height={28} animation={false} />}
    </>
  );
}
