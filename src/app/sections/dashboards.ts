import icon from "@mui/icons-material/InsertChartOutlined";
import { type SectionGroup, section } from "@trevon/core";

export const dashboards: SectionGroup = {
  label: "Dashboards",
  icon,
  sections: [
    section(
      "/dashboards/participation",
      "Participação",
      () => import("office/dashboards/participation/ParticipationDashboard"),
    ),
  ],
};
