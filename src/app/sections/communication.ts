import icon from "@mui/icons-material/ForumOutlined";
import type { SectionGroup } from "@trevon/core";

export const communication: SectionGroup = {
  label: "Comunicação",
  icon,
  sections: [],
};
