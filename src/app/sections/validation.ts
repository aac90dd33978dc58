import icon from "@mui/icons-material/FactCheckOutlined";
import type { SectionGroup } from "@trevon/core";

export const validation: SectionGroup = {
  label: "Validação",
  icon,
  sections: [],
};
