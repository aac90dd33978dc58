import icon from "@mui/icons-material/ShoppingBagOutlined";
import type { SectionGroup } from "@trevon/core";

export const consumers: SectionGroup = {
  label: "Consumidores",
  icon,
  sections: [],
};
