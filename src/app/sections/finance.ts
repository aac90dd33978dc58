import icon from "@mui/icons-material/AccountBalanceOutlined";
import type { SectionGroup } from "@trevon/core";

export const finance: SectionGroup = {
  label: "Financeiro",
  icon,
  sections: [],
};
