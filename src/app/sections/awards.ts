import icon from "@mui/icons-material/CardGiftcardOutlined";
import type { SectionGroup } from "@trevon/core";

export const awards: SectionGroup = {
  label: "Prêmios",
  icon,
  sections: [],
};
