/*
 * Shows a participant's targets as a progress ladder, with tables of rules and prizes in its
 * expandable part. The targets are read from the participation at each render, and the load asks
 * for them if they are not there yet. Until then a short text stands in place of the ladder.
 */
import { useLoad } from "@trevon/core";
import { observer } from "mobx-react-lite";
import { targetsOf } from "shared/campaign/progress";
import type { Participation } from "stores";
import { makeStyles } from "tss-react/mui";
import { toLadder } from "../Campaign/ranges";
import ProgressDisplayer from "../ProgressDisplayer";

const useStyles = makeStyles()((theme) => ({
  root: {
    border: `1px solid ${theme.palette.grey[300]}`,
    borderRadius: theme.shape.borderRadius,
    background: theme.palette.background.paper,
  },
  table: {
    width: "100%",
    borderCollapse: "collapse",
    fontSize: 12,
    "& th, & td": { padding: theme.spacing(1, 1.5), textAlign: "left" },
    "& th:last-of-type, & td:last-of-type": { textAlign: "right" },
    "& caption": { padding: theme.spacing(1, 1.5), fontWeight: 700, textAlign: "left" },
    "& thead": { background: theme.palette.grey[200] },
    "& tbody tr + tr": { borderTop: `1px solid ${theme.palette.grey[300]}` },
  },
}));

/** The targets with thresholds of a participant, with the rule and the prize of each. */
export default observer(function TargetRangeTable({ campaignUser }: { campaignUser: Participation }) {
  const { classes } = useStyles();
  const targets = targetsOf(campaignUser);
  // Targets that are already there make the callback return undefined, so nothing is requested;
  // the same happens if the participation has no resolveTarget. Another participation starts the
  // load anew.
  const { errorMessage } = useLoad(
    () => (targetsOf(campaignUser) ? undefined : campaignUser.resolveTarget?.()),
    [campaignUser],
  );
  // Targets win over an error, which is shown only while there are none. An empty list counts as
  // present and goes on to a ladder without tables.
  if (!targets) return errorMessage ? "Não foi possível carregar as metas." : "carregando...";
  // Targets with no ranges get no table but still count in the ladder, which is given the whole
  // list. If one of three targets has ranges, a single table without a caption is drawn.
  const rules = targets.filter(({ targetRanges }) => targetRanges?.length);
  // The rows are keyed by their threshold, so the thresholds within one target have to differ.
  return (
    <div className={classes.root}>
      <ProgressDisplayer
        {...toLadder(targets)}
        noBorder
        expandableOpened
        expandableContent={rules.map(({ targetGroup, targetRanges }, i) => (
          <table key={i} className={classes.table}>
            {rules.length > 1 && <caption>{targetGroup.title}</caption>}
            <thead>
              <tr>
                <th>Regra</th>
                <th>Prêmio</th>
              </tr>
            </thead>
            <tbody>
              {targetRanges?.map(({ target, ruleDescription, awardDescription }) => (
                <tr key={target}>
                  <td>{ruleDescription}</td>
                  <td>{awardDescription}</td>
                </tr>
              ))}
            </tbody>
          </table>
        ))}
      />
    </div>
  );
});
