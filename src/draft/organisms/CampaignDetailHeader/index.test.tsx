/*
 * Checks the texts of the header row by row: each gives campaign fields, validation days, a text
 * that must appear and one that must not.
 */
import { render } from "@testing-library/react";
import { wallClock } from "shared/campaign/campaignTime";
import type { CampaignRecord } from "stores";
import { expect, test } from "vitest";
import CampaignDetailHeader from ".";

/**
 * Counts from the wall clock of the campaign times, so the rows do not age; a negative count lies
 * in the past.
 */
const hours = (count: number) => new Date(wallClock() + count * 3_600_000).toISOString();

test.each<[string, Partial<CampaignRecord>, days: number | undefined, shown: string, missing: string]>([
  ["its end today", { campaignEnd: hours(1) }, 0, "Termina em: 10/05", "Encerrada"],
  ["that it has ended", { campaignEnd: hours(-1) }, 0, "Encerrada em: 10/05", "Termina"],
  ["when invoices are checked", { campaignInputId: 3 }, 1, "Validações ocorrerão a partir de 1 dia", "dias"],
  ["when other proofs are checked", { campaignInputId: 1 }, 2, "Validações em 2 dias", "ocorrerão"],
  ["that proofs are checked at once", {}, undefined, "Validação instantânea", "dias"],
  [
    "nothing of that when told so",
    { customOptions: { hideValidationPeriod: true } },
    2,
    "Semana da TV",
    "Valida",
  ],
])("the head of a campaign tells %s", (_, campaign, validationPeriod, shown, missing) => {
  // The default end is 99 hours ahead, so a row without an end of its own describes a running
  // campaign.
  const { container } = render(
    <CampaignDetailHeader
      campaign={{ campaignEnd: hours(99), ...campaign } as CampaignRecord}
      campaignName="Semana da TV"
      ending="10/05"
      validationPeriod={validationPeriod}
    />,
  );
  // The text of the whole container is compared because one sentence can span several elements.
  expect(container.textContent).toContain(shown);
  expect(container.textContent).not.toContain(missing);
});
