import { Box, CircularProgress } from "@mui/material";

/** A spinner in the middle of the space that is free. */
export default function SpanProgress() {
  return (
    <Box sx={{ flexGrow: 1, height: "100%", display: "grid", placeItems: "center", p: 2 }}>
      <CircularProgress aria-label="Carregando..." />
    </Box>
  );
}
