import { Box } from "@mui/material";
import type { Product } from "stores";
import { RowPicture } from "../DetailTable";

/** The product that the participant looks for in the store. */
export const SurveyProductCell = ({ product }: { product: Product }) => (
  <Box sx={{ display: "flex", alignItems: "center", gap: 1.5, typography: "body2" }}>
    <RowPicture file={product.picture || product.productCategory?.picture} alt="produto" />
    {product.name}
  </Box>
);
