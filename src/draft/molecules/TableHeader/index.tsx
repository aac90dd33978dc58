import Storefront from "@mui/icons-material/Storefront";
import type { ReactNode } from "react";
import { makeStyles } from "tss-react/mui";

interface Props {
  title?: ReactNode;
  sum?: ReactNode;
  /** Puts a picture before the sum. */
  img?: boolean;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    display: "flex",
    alignItems: "center",
    gap: theme.spacing(1),
    height: 58,
    padding: theme.spacing(0, 2),
    background: theme.palette.background.paper,
  },
  title: { flex: 1, minWidth: 0 },
}));

/** The head of a table with the sum of its rows. */
export default function TableHeader({ title, sum, img }: Props) {
  const { classes } = useStyles();
  return (
    <div className={classes.root}>
      <span className={classes.title}>{title}</span>
      {img && <Storefront color="primary" titleAccess="imagem" />}
      {sum}
    </div>
  );
}
