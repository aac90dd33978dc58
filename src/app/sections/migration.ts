/*
 * Holds a single page, the migration of plans; its path is the bare /migration, and its screen is
 * imported on demand.
 */
import icon from "@mui/icons-material/SimCardOutlined";
import { type SectionGroup, section } from "@trevon/core";

export const migration: SectionGroup = {
  label: "Migração",
  icon,
  sections: [
    section(
      "/migration",
      "Migração de planos",
      () => import("office/migration/wizard/OfficeMigrationRoutes"),
    ),
  ],
};
