/*
 * Sets a fixed heading over the rules, which RichText draws. The heading loses its browser margin
 * so that its coloured band meets the text below, and it is drawn even when `rules` is null.
 */
import RichText from "draft/atoms/RichText";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()((theme) => ({
  title: {
    margin: 0,
    padding: theme.spacing(1, 2),
    background: theme.palette.primary.main,
    color: theme.palette.primary.contrastText,
    fontSize: 16,
    fontWeight: 700,
  },
  text: { padding: theme.spacing(2), fontSize: 14, color: theme.palette.text.secondary },
}));

/** The regulation of a campaign, written as HTML. */
export default function Rules({ rules }: { rules?: string | null }) {
  const { classes } = useStyles();
  return (
    <section>
      <h2 className={classes.title}>Regulamento</h2>
      <RichText className={classes.text}>{rules}</RichText>
    </section>
  );
}
