import { Button, Paper } from "@mui/material";
import { PositionDetail } from "draft";
import type { ComponentProps, ReactNode } from "react";

interface Props {
  positionDetail?: ComponentProps<typeof PositionDetail>;
  /** Opens the whole of what is shown in part. */
  showMore?: () => void;
  children?: ReactNode;
}

/** The frame of the ranking and of its prizes. */
export const DetailTableFrame = ({ positionDetail, showMore, children }: Props) => (
  <Paper variant="outlined" sx={{ overflow: "hidden" }}>
    {positionDetail && <PositionDetail {...positionDetail} />}
    {children}
    {showMore && (
      <Button fullWidth onClick={showMore}>
        Ver tudo
      </Button>
    )}
  </Paper>
);
