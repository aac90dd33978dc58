import icon from "@mui/icons-material/DescriptionOutlined";
import type { SectionGroup } from "@trevon/core";

export const reports: SectionGroup = {
  label: "Relatórios",
  icon,
  sections: [],
};
