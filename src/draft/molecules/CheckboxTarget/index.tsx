/*
 * Shows a title beside a ticked or an empty box. It is display only: the box is an icon that takes
 * no clicks, and its title states the result in words.
 */
import CheckBox from "@mui/icons-material/CheckBox";
import CheckBoxOutlineBlank from "@mui/icons-material/CheckBoxOutlineBlank";
import { makeStyles } from "tss-react/mui";

interface Props {
  title?: string;
  /**
   * Undefined counts as not met.
   */
  checked?: boolean;
}

/**
 * `minWidth: 0` lets a long title shrink below its natural width.
 */
const useStyles = makeStyles()((theme) => ({
  root: { flex: 1, display: "flex", alignItems: "center", gap: theme.spacing(1), fontSize: 12 },
  title: { flex: 1, minWidth: 0, fontWeight: 700 },
}));

/** A target that is either met or not. */
export default function CheckboxTarget({ title, checked }: Props) {
  const { classes } = useStyles();
  return (
    <div className={classes.root}>
      <span className={classes.title}>{title}</span>
      {checked ? (
        <CheckBox color="primary" titleAccess="Meta atingida" sx={{ fontSize: 20 }} />
      ) : (
        <CheckBoxOutlineBlank titleAccess="Meta não atingida" sx={{ fontSize: 20, color: "grey.500" }} />
      )}
    </div>
  );
}
