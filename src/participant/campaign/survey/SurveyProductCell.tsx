import { Box } from "@mui/material";
import { ResourceLoader } from "@trevon/core";
import { StdPicture } from "draft";
import type { Product } from "stores";

/** The product that the participant looks for in the store. */
export const SurveyProductCell = ({ product }: { product: Product }) => (
  <Box sx={{ display: "flex", alignItems: "center", gap: 1.5, typography: "body2" }}>
    <StdPicture
      src={ResourceLoader.load(product.picture || product.productCategory?.picture)}
      alt="produto"
      width={30}
      height={30}
      style={{ flexShrink: 0, objectFit: "contain" }}
    />
    {product.name}
  </Box>
);
