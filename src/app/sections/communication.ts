/*
 * Lists the news and notification pages for the menu; the import of each screen sits in a function
 * and runs when that is called.
 */
import icon from "@mui/icons-material/ForumOutlined";
import { type SectionGroup, section } from "@trevon/core";

export const communication: SectionGroup = {
  label: "Comunicação",
  icon,
  sections: [
    section("/communication/news", "Comunicados", () => import("office/communication/news/NewsRoutes")),
    section(
      "/communication/notifications",
      "Notificações",
      () => import("office/communication/notifications/NotificationRoutes"),
    ),
  ],
};
