/*
 * Shows the participant's details and, if there is a balance, the points below them; while busy, a
 * spinner takes the place of both. What is not about points is handed on to UserInfo unchanged.
 */
import { Box, CircularProgress } from "@mui/material";
import CustomRealmOptions from "draft/atoms/CustomRealmOptions";
import UserInfo, { type Props as InfoProps } from "draft/molecules/UserInfo";
import UserPoints, { type Props as PointsProps } from "draft/molecules/UserPoints";
import { observer } from "mobx-react-lite";

interface Props extends InfoProps, Pick<PointsProps, "points" | "onWithDraw" | "scheduledPix"> {
  busy?: boolean;
}

/** The participant at the top of the drawer. */
export default observer(function User({ busy, points, onWithDraw, scheduledPix, ...info }: Props) {
  if (busy) {
    return (
      <Box sx={{ display: "grid", placeItems: "center", p: 3 }}>
        <CircularProgress aria-label="Carregando..." />
      </Box>
    );
  }
  // A balance of 0 is still shown; null and undefined leave the points out. The drawer passes null
  // when the flag onlyAwards is set.
  return (
    <>
      <UserInfo {...info} />
      {points !== undefined && points !== null && (
        <Box sx={{ px: 2, pb: 2 }}>
          <UserPoints
            points={points}
            icon={CustomRealmOptions.walletIcon()}
            pointType={CustomRealmOptions.walletName()[0]}
            onWithDraw={onWithDraw}
            scheduledPix={scheduledPix}
          />
        </Box>
      )}
    </>
  );
});
