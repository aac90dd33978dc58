/*
 * Lists the days of a daily target with their state, the approved count against the target, and
 * the reward. Null data means the days are still to come and is passed on as missing rows, which
 * the table draws in outline. An answer without usable days gives a notice instead of an empty
 * table.
 */
import { Box, Paper } from "@mui/material";
import { DayFormatter, figure } from "@trevon/core";
import { CurrencyHandler, WalletIcon } from "draft";
import { observer } from "mobx-react-lite";
import type { DayProgress } from "stores";
import { DetailTable } from "../DetailTable";
import { Notice } from "../Section";
import { TargetStatusIcon } from "./TargetStatusIcon";

interface Props {
  /** Drawn in outline until they are there. */
  data: DayProgress[] | null;
}

/** How each day of a daily target went, and what it brought. */
export const DailyTargetTable = observer(function DailyTargetTable({ data }: Props) {
  // Null gets past this check and leads to the outline. An empty list and a first day without
  // validationDaily both end in the notice; the first entry alone decides for the whole list.
  if (data && !data[0]?.validationDaily) {
    return <Notice>Você aceitou a campanha recentemente, em breve sua meta diária será atualizada.</Notice>;
  }
  return (
    <Paper variant="outlined" sx={{ overflow: "hidden" }}>
      <DetailTable
        rows={data?.map((row, id) => ({ id, ...row }))}
        columns={[
          {
            title: "",
            kind: "picture",
            // The fixed width keeps the smaller cross of a missed day centred under the trophies
            // of the others.
            value: ({ status }) => (
              <Box sx={{ display: "grid", placeItems: "center", width: 24 }}>
                <TargetStatusIcon status={status} />
              </Box>
            ),
          },
          { title: "Dia", value: ({ validationDaily }) => dayOf(validationDaily) },
          {
            title: "Aprovados / Meta",
            kind: "figure",
            // A day without details reads "0/0", as later days are not covered by the check on the
            // first one.
            value: ({ validationDaily }) =>
              `${validationDaily?.count ?? 0}/${figure(validationDaily?.target ?? 0)}`,
          },
          {
            title: "Premiação",
            kind: "figure",
            value: ({ validationDaily }) => (
              <>
                <CurrencyHandler value={validationDaily?.reward ?? 0} /> <WalletIcon size={11} />
              </>
            ),
          },
        ]}
      />
    </Paper>
  );
});

/** "05/03" */
const dayOf = (detail: DayProgress["validationDaily"]) => DayFormatter(detail?.day).slice(0, 5);
