/*
 * Opens a small dark popover under a button to explain something. The pressed element is the whole
 * state: it says where the popover hangs and, by being null or not, whether it is open. Closing by
 * the popover itself and by `useCover` both set it back to null.
 */
import { Button, type ButtonProps, Popover, type PopoverProps } from "@mui/material";
import { type ReactNode, useState } from "react";
import { useCover } from "shared/hooks/useCover";
import { makeStyles } from "tss-react/mui";

interface Props {
  /** The content of the button, often an icon. */
  label?: ReactNode;
  children?: ReactNode;
  /**
   * Spread before the class, `aria-haspopup` and `onClick`, so these three stay as set here; an
   * `aria-label` given here does replace the default one.
   */
  button?: ButtonProps;
  /**
   * Can move or restyle the popover, but `open`, `anchorEl` and `onClose` come after it and win.
   */
  popover?: Partial<PopoverProps>;
}

const useStyles = makeStyles()((theme) => ({
  button: { minWidth: 44 },
  explanation: {
    maxWidth: 300,
    padding: theme.spacing(1, 1.5),
    fontSize: 12,
    color: theme.palette.common.white,
    backgroundColor: theme.palette.grey[800],
  },
}));

/** A button that explains something on the spot. */
export default function InfoWarningDialog({ label, children, button, popover }: Props) {
  const { classes, cx } = useStyles();
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  useCover(anchor !== null, () => setAnchor(null));
  return (
    <>
      <Button
        aria-label={typeof label === "string" ? undefined : "Mais informações"}
        {...button}
        className={cx(classes.button, button?.className)}
        aria-haspopup="dialog"
        onClick={({ currentTarget }) => setAnchor(currentTarget)}
      >
        {label}
      </Button>
      <Popover
        anchorOrigin={{ vertical: "bottom", horizontal: "center" }}
        transformOrigin={{ vertical: "top", horizontal: "center" }}
        {...popover}
        open={Boolean(anchor)}
        anchorEl={anchor}
        onClose={() => setAnchor(null)}
      >
        <div className={classes.explanation}>{children}</div>
      </Popover>
    </>
  );
}
