import icon from "@mui/icons-material/AdminPanelSettingsOutlined";
import type { SectionGroup } from "@trevon/core";

export const master: SectionGroup = {
  label: "Master",
  icon,
  sections: [],
};
