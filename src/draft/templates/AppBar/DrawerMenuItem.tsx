/*
 * Draws one entry of the drawer's menu as a wide button with icon, label and, if there is
 * something to count, a badge. The data come from the menu entry; the drawer adds whether it is
 * the current page and what a press does.
 */
import { ButtonBase } from "@mui/material";
import { makeStyles } from "tss-react/mui";
import type { MenuEntry } from "./mainMenu";

/**
 * The automatic left margin of the badge pushes it to the right edge, whatever the length of the
 * label.
 */
const useStyles = makeStyles()((theme) => ({
  root: {
    justifyContent: "flex-start",
    gap: theme.spacing(2),
    width: "100%",
    minHeight: 48,
    padding: theme.spacing(0, 2),
    font: "inherit",
    "&:hover": { backgroundColor: theme.palette.action.hover },
    "&:disabled": { opacity: theme.palette.action.disabledOpacity },
  },
  current: { fontWeight: 700, color: theme.palette.primary.main },
  badge: {
    minWidth: 24,
    marginLeft: "auto",
    padding: "2px 8px",
    borderRadius: 12,
    fontSize: 12,
    fontWeight: 700,
    lineHeight: "20px",
    color: theme.palette.primary.contrastText,
    backgroundColor: theme.palette.primary.main,
  },
}));

interface Props extends MenuEntry {
  isCurrent: boolean;
  onClick: () => void;
}

export function DrawerMenuItem({ label, icon: Icon, disabled, badgeValue, isCurrent, onClick }: Props) {
  const { classes, cx } = useStyles();
  // A count of 0 draws no badge; the conditional is needed because a 0 before && would be printed.
  // 99 is shown as it is, 100 as "99+".
  return (
    <ButtonBase
      className={cx(classes.root, isCurrent && classes.current)}
      aria-current={isCurrent ? "page" : undefined}
      disabled={disabled}
      onClick={onClick}
    >
      <Icon />
      {label}
      {badgeValue ? <span className={classes.badge}>{badgeValue > 99 ? "99+" : badgeValue}</span> : null}
    </ButtonBase>
  );
}
