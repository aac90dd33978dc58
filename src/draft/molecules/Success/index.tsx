/*
 * Shows a fixed success band and greeting, followed by texts that come from the caller. It keeps
 * no state, and a prop that is left out leaves its element in place but empty.
 */
import { Divider, Typography } from "@mui/material";
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

interface Props {
  /**
   * Like info, it is set in a div instead of the toolkit's usual paragraph, so it may hold block
   * elements.
   */
  reminder?: ReactNode;
  info?: ReactNode;
  tipTitle?: ReactNode;
  /**
   * Tints the tip's title only; info has a fixed colour of its own.
   */
  tipColor?: string;
}

const useStyles = makeStyles()((theme) => ({
  band: {
    padding: theme.spacing(4, 2),
    fontSize: 36,
    fontWeight: 700,
    textAlign: "center",
    color: theme.palette.primary.contrastText,
    backgroundColor: theme.palette.primary.main,
  },
  text: { padding: theme.spacing(2), textAlign: "center" },
  info: { color: "#C30000" },
}));

/** The page that ends a sale well and says what comes next. */
export default function Success({ reminder, info, tipTitle, tipColor }: Props) {
  const { classes } = useStyles();
  return (
    <section>
      <div className={classes.band}>Sucesso!</div>
      <div className={classes.text}>
        <Typography component="h2" variant="h6">
          Parabéns!
        </Typography>
        <Typography component="div">{reminder}</Typography>
      </div>
      <Divider />
      <div className={classes.text}>
        <Typography component="h3" variant="subtitle1" style={{ color: tipColor }}>
          {tipTitle}
        </Typography>
        <Typography component="div" className={classes.info}>
          {info}
        </Typography>
      </div>
    </section>
  );
}
