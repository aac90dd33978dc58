import { Button, type ButtonProps, GlobalStyles } from "@mui/material";
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";
import BusyButton from "../BusyButton";

interface Props {
  label?: ReactNode;
  onClick?: ButtonProps["onClick"];
  busy?: boolean;
  disabled?: boolean;
  typeButton?: ButtonProps["type"];
  id?: string;
  /** Shows the main button without `onClick`, for one that submits its form. */
  primaryButton?: boolean;
  /** Outlines the main button: there is nothing to be done here but to leave. */
  noPrimaryAction?: boolean;
  secondaryButton?: boolean;
  secondaryLabel?: ReactNode;
  onSecondaryClick?: ButtonProps["onClick"];
  tertiaryButton?: boolean;
  tertiaryLabel?: ReactNode;
  onTertiaryButtonClick?: ButtonProps["onClick"];
  /** Leaves room for the drawer of the participants on wide screens. */
  withDrawer?: boolean;
  classes?: { footerSpacer?: string; footerBar?: string };
}

const HEIGHT = 70;

/** The keyboard's "next" scrolls to fields that the bar would cover. */
const room = <GlobalStyles styles={{ html: { scrollPaddingBottom: HEIGHT + 16 } }} />;

const useStyles = makeStyles<{ withDrawer?: boolean }>()((theme, { withDrawer }) => ({
  footerSpacer: { flexShrink: 0, height: HEIGHT, pointerEvents: "none" },
  footerBar: {
    position: "fixed",
    left: 0,
    right: 0,
    bottom: 0,
    zIndex: theme.zIndex.appBar,
    display: "flex",
    justifyContent: "center",
    gap: 8,
    minHeight: HEIGHT,
    padding: "12px 16px",
    paddingBottom: "max(12px, env(safe-area-inset-bottom))",
    borderTop: `1px solid ${theme.palette.grey[400]}`,
    backgroundColor: theme.palette.background.paper,
    pointerEvents: "auto",
    // Two lines of text fit into the height that the page leaves free.
    "& > button": { flex: "1 1 0", maxWidth: 280, padding: "0 8px", lineHeight: 1.25 },
    ...(withDrawer && { [theme.breakpoints.up("sm")]: { left: 350 } }),
  },
}));

/** The actions of a page, fixed at the bottom of the window. */
export default function FooterBar({
  label,
  onClick,
  busy,
  disabled,
  typeButton,
  id,
  primaryButton,
  noPrimaryAction,
  secondaryButton,
  secondaryLabel = "Cancelar",
  onSecondaryClick,
  tertiaryButton,
  tertiaryLabel,
  onTertiaryButtonClick,
  withDrawer,
  classes: own,
}: Props) {
  const { classes } = useStyles({ withDrawer }, { props: { classes: own } });
  if (!onClick && !primaryButton && !secondaryButton) return null;
  return (
    <div className={classes.footerSpacer}>
      {room}
      <div className={classes.footerBar}>
        {secondaryButton && (
          <Button variant="outlined" onClick={onSecondaryClick}>
            {secondaryLabel}
          </Button>
        )}
        {(primaryButton || onClick) && (
          <BusyButton
            id={id}
            type={typeButton}
            variant={noPrimaryAction ? "outlined" : "contained"}
            busy={busy}
            disabled={disabled}
            onClick={onClick}
          >
            {label}
          </BusyButton>
        )}
        {tertiaryButton && (
          <Button variant="outlined" onClick={onTertiaryButtonClick}>
            {tertiaryLabel}
          </Button>
        )}
      </div>
    </div>
  );
}
