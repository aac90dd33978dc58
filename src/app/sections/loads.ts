import icon from "@mui/icons-material/UploadFileOutlined";
import type { SectionGroup } from "@trevon/core";

export const loads: SectionGroup = {
  label: "Cargas",
  icon,
  sections: [],
};
