/*
 * Lists the award pages for the menu, pairing each path and label with a function that imports its
 * screen when called.
 */
import icon from "@mui/icons-material/CardGiftcardOutlined";
import { type SectionGroup, section } from "@trevon/core";

/**
 * A path does not tell the folder of its screen: /awards/permissions comes from registry/roles,
 * and /awards/deliveries shares the exchanges folder with /awards/exchanges.
 */
export const awards: SectionGroup = {
  label: "Prêmios",
  icon,
  sections: [
    section("/awards/catalogue", "Catálogo", () => import("office/awards/catalogue/AwardRoutes")),
    section("/awards/app", "Prêmios por aplicativo", () => import("office/awards/catalogue/AwardRealmList")),
    section("/awards/blocks", "Bloqueios", () => import("office/awards/blocks/AwardBlockRoutes")),
    section("/awards/exchanges", "Trocas", () => import("office/awards/exchanges/AwardExchangeRoutes")),
    section(
      "/awards/deliveries",
      "Entregas",
      () => import("office/awards/exchanges/AwardExchangeReportRoutes"),
    ),
    section("/awards/permissions", "Permissões", () => import("office/registry/roles/AwardPermissionRoutes")),
  ],
};
