/*
 * Defines the toggles for stores and the filter that applies them. A store is hidden as soon as it
 * fits one toggle that is off, whichever group that toggle is in.
 */
import type { CampaignStoreRow } from "stores";

interface Toggle {
  label: string;
  fits: (store: CampaignStoreRow) => boolean;
}

/**
 * group(2) is labelled "Grupo2" and fits only "GRUPO2"; a store with another value, or none, fits
 * none of these.
 */
const group = (n: number): Toggle => ({ label: `Grupo${n}`, fits: ({ grupo }) => grupo === `GRUPO${n}` });

export const toggleGroups: { legend: string; toggles: Toggle[] }[] = [
  {
    legend: "Cadastro",
    toggles: [
      { label: "Cadastr.", fits: ({ invalid }) => !invalid },
      { label: "Não cadastr.", fits: ({ invalid }) => Boolean(invalid) },
    ],
  },
  {
    legend: "Meta",
    toggles: [
      { label: "Atingida", fits: ({ achieved }) => Boolean(achieved) },
      { label: "Não atingida", fits: ({ achieved }) => !achieved },
    ],
  },
  { legend: "Grupo", toggles: [1, 2, 3, 4].map(group) },
];

/** The stores that fit none of the toggles that are off. */
export function filterStores(stores: CampaignStoreRow[], off: ReadonlySet<string>) {
  // Toggles are looked up by label, so a label that none of them bears hides nothing.
  const hidden = toggleGroups.flatMap(({ toggles }) => toggles).filter(({ label }) => off.has(label));
  return stores.filter((store) => !hidden.some(({ fits }) => fits(store)));
}
