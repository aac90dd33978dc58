import icon from "@mui/icons-material/PeopleAltOutlined";
import type { SectionGroup } from "@trevon/core";

export const manage: SectionGroup = {
  label: "Gerenciar",
  icon,
  sections: [],
};
