/*
 * Builds one menu entry per chart number, all served from a single module of chart pages.
 */
import icon from "@mui/icons-material/ShowChartOutlined";
import { type SectionGroup, section } from "@trevon/core";

export const charts: SectionGroup = {
  label: "Gráficos",
  icon,
  sections: ([1, 2, 3, 4, 7, 10, 11, 14] as const).map((chart) =>
    section(`/charts/${chart}`, `Gráfico ${chart}`, async () => {
      const pages = await import("office/dashboards/embedded/embeddedCharts");
      // Chart 7 picks EmbeddedChart7Page. Through "as const" the numbers stay literal types, so
      // the compiler knows each export name.
      return { page: pages[`EmbeddedChart${chart}Page`] };
    }),
  ),
};
