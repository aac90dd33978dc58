import icon from "@mui/icons-material/ShowChartOutlined";
import type { SectionGroup } from "@trevon/core";

export const charts: SectionGroup = {
  label: "Gráficos",
  icon,
  sections: [],
};
