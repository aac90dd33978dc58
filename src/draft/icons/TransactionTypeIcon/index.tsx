/*
 * Shows a down arrow in the verified colour for operation 1, and a grey up arrow for everything
 * else.
 */
import ArrowCircleDown from "@mui/icons-material/ArrowCircleDown";
import ArrowCircleUp from "@mui/icons-material/ArrowCircleUp";
import type { Transaction } from "stores";
import { statusColors } from "../StatusIcon";

/** Whether points came into the account or left it. */
export default function TransactionTypeIcon({ transactionType }: Pick<Transaction, "transactionType">) {
  // A 1 and a "1" both count; a missing type gives NaN, which takes the up arrow.
  const isCredit = Number(transactionType?.operation) === 1;
  const Icon = isCredit ? ArrowCircleDown : ArrowCircleUp;
  return <Icon sx={{ fontSize: "1.36rem", color: isCredit ? statusColors.verified : "grey.400" }} />;
}
