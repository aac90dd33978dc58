/*
 * Centres a labelled spinner in the space of a page.
 */
import { Box, CircularProgress } from "@mui/material";

export function PageLoading() {
  return (
    <Box sx={{ display: "grid", placeItems: "center", flex: 1, minHeight: 240 }}>
      <CircularProgress aria-label="Carregando..." />
    </Box>
  );
}
