/*
 * Splits a sticky bar into two equal halves: the balance with its multiplier, and the days left
 * over the date, or "A definir" without one. The count and the date are both read in UTC, so the
 * viewer's time zone shifts neither.
 */
import Wallet from "@mui/icons-material/AccountBalanceWalletOutlined";
import Event from "@mui/icons-material/EventOutlined";
import { Divider, Stack, Typography } from "@mui/material";
import dayjs from "dayjs";
import utc from "dayjs/plugin/utc";
import type { ReactNode } from "react";

// Adds `dayjs.utc`, so it has to run before the component first draws.
dayjs.extend(utc);

interface Props {
  points?: ReactNode;
  /**
   * Zero is left out like a missing value; the ternary keeps a bare "0" from being printed.
   */
  multiplier?: number;
  withdrawalDate?: string | null;
}

const half = { flex: 1, flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 1 };

/** The balance and the day of the next withdrawal, in a bar that stays in view. */
export default function UserDetails({ points, multiplier, withdrawalDate }: Props) {
  // `diff` counts full days only: 47 hours ahead shows 1, and less than 24 hours shows 0.
  return (
    <Stack
      direction="row"
      divider={<Divider orientation="vertical" flexItem />}
      sx={{ position: "sticky", top: 50, zIndex: 1, py: 1.5, bgcolor: "background.paper" }}
    >
      <Stack sx={half}>
        <Wallet fontSize="small" color="action" />
        <Typography component="span" variant="h5">
          {points}
        </Typography>
        {multiplier ? <Typography variant="caption">x{multiplier}</Typography> : null}
      </Stack>
      <Stack sx={half}>
        {withdrawalDate ? (
          <>
            <Event fontSize="small" color="action" />
            <div>
              <Typography>{dayjs.utc(withdrawalDate).diff(dayjs.utc(), "day")} dias</Typography>
              <Typography component="p" variant="caption" color="textSecondary">
                {dayjs.utc(withdrawalDate).format("DD/MM/YYYY")}
              </Typography>
            </div>
          </>
        ) : (
          <Typography>A definir</Typography>
        )}
      </Stack>
    </Stack>
  );
}
