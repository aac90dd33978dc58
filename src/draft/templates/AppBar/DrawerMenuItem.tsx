import { ListItemButton, ListItemIcon, ListItemText } from "@mui/material";
import { useRouter } from "@trevon/core";
import { observer } from "mobx-react-lite";
import { makeStyles } from "tss-react/mui";
import type { MenuEntry } from "./mainMenu";

const useStyles = makeStyles()((theme) => ({
  root: { minHeight: 48 },
  icon: { minWidth: 40, color: "inherit" },
  current: { color: theme.palette.primary.main, "& span": { fontWeight: 700 } },
  badge: {
    minWidth: 24,
    padding: "2px 8px",
    borderRadius: 12,
    fontSize: 12,
    fontWeight: 700,
    lineHeight: "20px",
    textAlign: "center",
    color: theme.palette.primary.contrastText,
    backgroundColor: theme.palette.primary.main,
  },
}));

export const DrawerMenuItem = observer(function DrawerMenuItem({
  path,
  label,
  icon: Icon,
  disabled = false,
  badgeValue,
}: MenuEntry) {
  const router = useRouter();
  const { classes, cx } = useStyles();
  const isCurrent = router.pathname === path;
  return (
    <ListItemButton
      className={cx(classes.root, isCurrent && classes.current)}
      aria-current={isCurrent ? "page" : undefined}
      disabled={disabled}
      onClick={() => router.push(path)}
    >
      <ListItemIcon className={classes.icon}>
        <Icon />
      </ListItemIcon>
      <ListItemText primary={label} />
      {badgeValue ? <span className={classes.badge}>{badgeValue > 99 ? "99+" : badgeValue}</span> : null}
    </ListItemButton>
  );
});
