/*
 * Lists the pages about rewards for consumers, each with a function that imports its screen.
 */
import icon from "@mui/icons-material/ShoppingBagOutlined";
import { type SectionGroup, section } from "@trevon/core";

/**
 * The paths start with /consumers, yet all three screens live in office/awards/consumers.
 */
export const consumers: SectionGroup = {
  label: "Consumidores",
  icon,
  sections: [
    section("/consumers/send", "Enviar prêmio", () => import("office/awards/consumers/ConsumerRewardRoutes")),

    section(
      "/consumers/rewards",
      "Prêmios enviados",
      () => import("office/awards/consumers/ConsumerRewardRequestRoutes"),
    ),
    section(
      "/consumers/requests",
      "Solicitações",
      () => import("office/awards/consumers/ConsumerRequestRoutes"),
    ),
  ],
};
