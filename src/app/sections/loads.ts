/*
 * Lists the pages about loads of data for the menu, each with a function that imports its screen
 * when called.
 */
import icon from "@mui/icons-material/UploadFileOutlined";
import { type SectionGroup, section } from "@trevon/core";

/**
 * Sale sheets and card sheets have separate screens in one folder, sheets; the auction has a
 * folder of its own.
 */
export const loads: SectionGroup = {
  label: "Cargas",
  icon,
  sections: [
    section("/loads/system", "Cargas do sistema", () => import("office/loads/system/SystemLoadsPage")),
    section(
      "/loads/sale-sheets",
      "Planilhas de vendas",
      () => import("office/loads/sheets/SaleSheetLoadsPage"),
    ),
    section("/loads/card-sheets", "Planilhas de cartões", () => import("office/loads/sheets/CardSheetLoads")),
    section("/loads/auction", "Leilão", () => import("office/loads/auction/AuctionSheetLoads")),
  ],
};
