/*
 * Writes the reached amount and the target side by side, followed by the unit of the group and a
 * trophy once the item is achieved. readTarget supplies both texts and the number, which only
 * decides whether the first prefix is shown.
 */
import EmojiEvents from "@mui/icons-material/EmojiEvents";
import RichText from "draft/atoms/RichText";
import Unit from "draft/atoms/Unit";
import { readTarget } from "shared/campaign/progress";
import type { TargetProgress } from "stores";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()({
  figures: { display: "flex", alignItems: "center", gap: 2 },
  achieved: { fontSize: 14 },
});

/** "R$ 1.200/R$ 3.000": what is reached of a target, in the words of its group. */
export default function TargetFigures({ item }: { item: TargetProgress }) {
  const { classes } = useStyles();
  const { prefix, sufix } = item.targetGroup;
  // At a current of 0 the prefix stands before the target alone.
  const { current, currentText, targetText } = readTarget(item);
  return (
    <span className={classes.figures}>
      <span>
        {current !== 0 && <RichText component="span">{prefix}</RichText>}
        {currentText}/<RichText component="span">{prefix}</RichText>
        {targetText}
        <Unit>{sufix}</Unit>
      </span>
      {!!item.achieved && <EmojiEvents className={classes.achieved} titleAccess="Meta atingida" />}
    </span>
  );
}
