import CheckCircle from "@mui/icons-material/CheckCircleOutlined";
import ErrorIcon from "@mui/icons-material/ErrorOutlineOutlined";
import Event from "@mui/icons-material/Event";
import Info from "@mui/icons-material/InfoOutlined";
import Warning from "@mui/icons-material/WarningAmberOutlined";
import { green, lightBlue, orange, red } from "@mui/material/colors";
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

type Severity = "error" | "warning" | "info" | "success";

interface Props {
  severity?: Severity;
  /** Any value shows the calendar in place of the icon of the severity. */
  icon?: unknown;
  className?: string;
  children?: ReactNode;
}

const looks = {
  error: { Icon: ErrorIcon, colour: red, ground: red[100] },
  warning: { Icon: Warning, colour: orange, ground: orange[50] },
  info: { Icon: Info, colour: lightBlue, ground: lightBlue[100] },
  success: { Icon: CheckCircle, colour: green, ground: green[100] },
};

const useStyles = makeStyles<{ severity?: Severity }>()((theme, { severity }) => {
  const look = severity && looks[severity];
  return {
    root: {
      display: "flex",
      gap: theme.spacing(1.5),
      padding: theme.spacing(1.5, 2),
      borderRadius: theme.shape.borderRadius,
      border: "1px solid transparent",
      fontSize: 14,
      ...(look && {
        color: look.colour[900],
        backgroundColor: look.ground,
        borderColor: look.colour[200],
      }),
    },
    icon: { flexShrink: 0, width: 24, height: 24 },
    text: { flex: 1, minWidth: 0, alignSelf: "center", overflowWrap: "break-word" },
  };
});

/** A notice within a page. */
export default function Alert({ severity, icon, className, children }: Props) {
  const { classes, cx } = useStyles({ severity });
  const Icon = icon ? Event : severity && looks[severity]?.Icon;
  return (
    <div className={cx(classes.root, className)}>
      {severity && <span className={classes.icon}>{Icon && <Icon />}</span>}
      <div className={classes.text}>{children}</div>
    </div>
  );
}
