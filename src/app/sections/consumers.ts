import icon from "@mui/icons-material/ShoppingBagOutlined";
import { type SectionGroup, section } from "@trevon/core";

export const consumers: SectionGroup = {
  label: "Consumidores",
  icon,
  sections: [
    section(
      "/consumers/rewards",
      "Prêmios enviados",
      () => import("office/awards/consumers/ConsumerRewardRequestRoutes"),
    ),
  ],
};
