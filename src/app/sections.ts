import CampaignIcon from "@mui/icons-material/CampaignOutlined";
import DashboardIcon from "@mui/icons-material/InsertChartOutlined";
import type { SectionGroup } from "@trevon/core";
import { lazyScreen } from "./lazyScreen";

/** The pages of the back-office, in the order of the menu; each is loaded when it is opened. */
export const sections: SectionGroup[] = [
  {
    label: "Campanhas",
    icon: CampaignIcon,
    sections: [
      {
        path: "/campaigns/products",
        label: "Produtos",
        component: lazyScreen("ProductRoutes", () => import("office/campaigns/products/ProductRoutes")),
      },
      {
        path: "/campaigns/banners",
        label: "Banners",
        component: lazyScreen(
          "CampaignBannerRoutes",
          () => import("office/campaigns/banners/CampaignBannerRoutes"),
        ),
      },
      {
        path: "/campaigns/regulations",
        label: "Regulamentos",
        component: lazyScreen(
          "RegulationEditor",
          () => import("office/campaigns/regulations/RegulationEditor"),
        ),
      },
    ],
  },
  {
    label: "Dashboards",
    icon: DashboardIcon,
    sections: [
      {
        path: "/dashboards/participation",
        label: "Participação",
        component: lazyScreen(
          "ParticipationDashboard",
          () => import("office/dashboards/participation/ParticipationDashboard"),
        ),
      },
    ],
  },
];
