/*
 * Lists stored report files as accordion sections, each with a button that opens its file. A table
 * pairs the labels of each file with a function that gives its path. The component observes the
 * month, so a step of the navigator renders it again and the link follows.
 */
import ExpandIcon from "@mui/icons-material/ExpandMore";
import { Accordion, AccordionDetails, AccordionSummary, Typography } from "@mui/material";
import { ResourceLoader } from "@trevon/core";
import { Center } from "components";
import { PeriodNavigator } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { legacyMonth } from "../frame/periods";
import { OpenButton } from "./OpenButton";

/**
 * Made once with the module, not in the component, so the chosen month outlives the screen. It
 * opens at December 2018, which is also its last month.
 */
const period = legacyMonth();

const FILES = [
  {
    name: "RRP",
    description: "Relatório de registro de pontos",
    isMonthly: true,
    button: "Baixar RRP",
    // A function, because the month must be read while rendering: a plain string would keep the
    // month the module loaded with. January 2018 gives a path ending in `01-2018.csv`.
    file: () => `old_reports/RRP-BRANTEL-${period.month}-${period.year}.csv`,
  },
  {
    name: "Usuários",
    description: "Relatório de usuários",
    button: "Baixar Usuários",
    file: () => "old_reports/USUARIOS-BRANTEL-2018.csv",
  },
  {
    name: "Trocas",
    description: "Relatório de trocas realizadas",
    button: "Baixar Trocas",
    file: () => "old_reports/TROCAS-BRANTEL-2018.xlsx",
  },
];

/** Brantel's reports of the years before 2019 exist only as stored files. */
export const LegacyFileReports = observer(function LegacyFileReports() {
  // The name of the one open section, or null. Opening another replaces it, which closes the
  // first, so the names in `FILES` must differ.
  const [opened, setOpened] = useState<string | null>(null);
  return (
    <Center>
      <div>
        {FILES.map(({ name, description, isMonthly, button, file }) => (
          <Accordion
            key={name}
            expanded={opened === name}
            onChange={(_, isOpen) => setOpened(isOpen ? name : null)}
          >
            <AccordionSummary expandIcon={<ExpandIcon />}>
              <Typography component="b" sx={{ width: "25%", fontWeight: 700 }}>
                {name}
              </Typography>
              <Typography component="b" color="textSecondary" sx={{ fontWeight: 700 }}>
                {description}
              </Typography>
            </AccordionSummary>
            <AccordionDetails sx={{ display: "flex", alignItems: "flex-end", gap: 3 }}>
              {isMonthly && (
                <div>
                  <Typography variant="caption" component="p" color="textSecondary" align="center">
                    Mês referente
                  </Typography>
                  <PeriodNavigator period={period} />
                </div>
              )}
              <OpenButton href={ResourceLoader.load(file())}>{button}</OpenButton>
            </AccordionDetails>
          </Accordion>
        ))}
      </div>
    </Center>
  );
});
