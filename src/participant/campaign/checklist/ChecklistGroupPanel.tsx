/*
 * Draws one group of checklist questions as an accordion and writes a newly chosen status straight
 * into the item's model. Control then passes to the parent, through clean for SIM and through
 * onClick for the other answers. The questions of a closed group are not mounted until it is first
 * opened.
 */
import ExpandMore from "@mui/icons-material/ExpandMore";
import { Accordion, AccordionDetails, AccordionSummary } from "@mui/material";
import { ChecklistQuestion } from "draft";
import { observer } from "mobx-react-lite";
import type { EditedChecklist } from "stores";
import { makeStyles } from "tss-react/mui";
import type { Item } from "./StoreEvaluation";

interface Props {
  /**
   * The items are models, read with g and written with s, so a change made here is seen by whoever
   * else holds the same item.
   */
  group: EditedChecklist["groups"][number];
  /** The first group is open from the start. */
  first?: boolean;
  /** Opens the whole answer to an item. */
  onClick: (item: Item) => void;
  /** The item is as it should be now. */
  clean: (item: Item) => void;
  /**
   * Counts as true when left out. False takes away the change of status, but a click still opens
   * the answer for reading.
   */
  editable?: boolean;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    margin: "0 10px 10px",
    borderRadius: theme.shape.borderRadius,
    "&::before": { display: "none" },
  },
  label: { fontSize: 12, fontWeight: 500 },
  items: { padding: theme.spacing(0, 1, 2) },
}));

/** A group of questions that opens and closes. */
export const ChecklistGroupPanel = observer(function ChecklistGroupPanel({
  group,
  first,
  onClick,
  clean,
  editable = true,
}: Props) {
  const { classes } = useStyles();
  return (
    <Accordion
      disableGutters
      defaultExpanded={first}
      className={classes.root}
      slotProps={{ transition: { mountOnEnter: true } }}
    >
      <AccordionSummary expandIcon={<ExpandMore titleAccess="detalhes" />} className={classes.label}>
        {group.label}
      </AccordionSummary>
      <AccordionDetails className={classes.items}>
        {group.items.map((item, i) => (
          <ChecklistQuestion
            key={item.g("configId")}
            legend={i === 0}
            question={item.g("description")}
            status={item.g("status")}
            comments={Boolean(item.g("comments"))}
            picture={Boolean(item.g("picture"))}
            reminder={item.g("reminder")}
            onClick={() => onClick(item)}
            onChangeStatus={
              editable
                ? (status) => {
                    // Written before either callback runs, so what opens next finds the new
                    // status. Cancelling the question about old notes leaves it in place.
                    item.s("status", status);
                    // From NAO to SIM calls clean, as the old notes may no longer apply; from SIM
                    // to PARCIAL calls onClick, so that the reason can be noted.
                    if (status === "SIM") clean(item);
                    else onClick(item);
                  }
                : undefined
            }
          />
        ))}
      </AccordionDetails>
    </Accordion>
  );
});
