/*
 * Shows the answer to one checklist item in a drawer from the bottom. The StoreEvaluation decides
 * which item is chosen, and so whether the drawer is open; each change in the form is written
 * straight to that item, so there is no save button here. While a picture is uploading, the
 * button, the backdrop and the swipe all leave the drawer open.
 */
import { Button, SwipeableDrawer } from "@mui/material";
import { ChecklistAnswer } from "draft";
import { observer } from "mobx-react-lite";
import { type TouchEvent, useState } from "react";
import { useKept } from "shared/hooks/useKept";
import { makeStyles } from "tss-react/mui";
import type { StoreEvaluation } from "./StoreEvaluation";

const useStyles = makeStyles()((theme) => ({
  paper: { maxWidth: 600, maxHeight: "90%", margin: "0 auto", borderRadius: "10px 10px 0 0" },
  footer: {
    position: "sticky",
    bottom: 0,
    zIndex: 1,
    display: "flex",
    justifyContent: "center",
    padding: theme.spacing(1, 2),
    borderTop: `1px solid ${theme.palette.divider}`,
    backgroundColor: theme.palette.background.paper,
    "& > button": { maxWidth: 468 },
  },
}));

/** The whole answer to the chosen item. */
export const AnswerDrawer = observer(function AnswerDrawer({ evaluation }: { evaluation: StoreEvaluation }) {
  const { classes } = useStyles();
  const { selectedItem, editable, checklist, handleClean } = evaluation;
  const [uploading, setUploading] = useState(false);
  const open = Boolean(selectedItem);
  // The form is drawn from the kept item, because selectedItem is already empty while the drawer
  // slides out.
  const item = useKept(open, selectedItem);
  // A picture that is still on its way would be lost with the form.
  const handleClose = () => uploading || evaluation.handleClose();
  return (
    <SwipeableDrawer
      anchor="bottom"
      open={open}
      onOpen={() => {}}
      onClose={handleClose}
      disableDiscovery
      disableSwipeToOpen
      slotProps={{
        root: {
          // MUI's drawer ignores a touch whose native event carries defaultMuiPrevented. The flag
          // follows uploading, so swiping down works again once the picture has arrived.
          onTouchStart: ({ nativeEvent }: TouchEvent) => {
            // A drawer that is swiped down but does not close would stay half way.
            Object.assign(nativeEvent, { defaultMuiPrevented: uploading });
          },
        },
        paper: { role: "dialog", "aria-label": item?.g("description"), className: classes.paper },
      }}
    >
      {item && (
        <ChecklistAnswer
          key={`${evaluation.currentTab} ${item.g("configId")}`}
          editable={editable}
          description={item.g("description")}
          instructions={item.g("instructions")}
          status={item.g("status")}
          onChangeStatus={(status) => {
            // The status is set first, so handleClean gets an item that already says SIM. Another
            // status leaves the rest of the answer as it is.
            item.s("status", status);
            if (status === "SIM") handleClean(item);
          }}
          comments={item.g("comments")}
          onChangeComments={(comments) => item.s("comments", comments)}
          picture={item.g("picture")}
          onChangePicture={(picture) => item.s("picture", picture)}
          onUploading={setUploading}
          reminder={item.g("reminder")}
          reminderDays={checklist?.reminderDays ?? []}
          onChangeReminder={(reminder) => item.s("reminder", reminder?.toISOString() ?? null)}
          lastSave={item.g("created")}
        />
      )}
      <div className={classes.footer}>
        <Button fullWidth variant="outlined" disabled={uploading} onClick={handleClose}>
          {uploading ? "Enviando imagem..." : "Fechar"}
        </Button>
      </div>
    </SwipeableDrawer>
  );
});
