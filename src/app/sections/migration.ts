import icon from "@mui/icons-material/SimCardOutlined";
import type { SectionGroup } from "@trevon/core";

export const migration: SectionGroup = {
  label: "Migração",
  icon,
  sections: [],
};
