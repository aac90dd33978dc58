/*
 * Pairs the list with the page of one redemption, loaded on demand.
 */
import { lazyScreen, listWithEditor } from "@trevon/core";
import { AwardExchangeList } from "./AwardExchangeList";

export const AwardExchangeRoutes = listWithEditor(
  AwardExchangeList,
  lazyScreen(() => import("./AwardExchangeInfo")),
);
