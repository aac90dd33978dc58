import { Box, CircularProgress } from "@mui/material";

/** Holds the place of a part of a page. */
export const Spinner = () => (
  <Box sx={{ display: "flex", justifyContent: "center", p: 2 }}>
    <CircularProgress size={32} aria-label="Carregando..." />
  </Box>
);
