/*
 * Styled pieces for laying out news: a centred column, a bordered card and a header grid.
 */
import { Paper, styled } from "@mui/material";

export const NewsColumn = styled("div")({
  display: "flex",
  flexDirection: "column",
  alignItems: "center",
  gap: 10,
  maxWidth: 550,
  margin: "0 auto",
  padding: 10,
});

/**
 * The cast gives back Paper's own typing, including `component`, which styled() drops. Breaking
 * anywhere keeps a long unbroken word from being cut off by the hidden overflow.
 */
export const NewsFrame = styled(Paper)(({ theme }) => ({
  width: "100%",
  maxWidth: 500,
  border: `1px solid ${theme.palette.divider}`,
  overflow: "hidden",
  overflowWrap: "anywhere",
})) as typeof Paper;

/** A round picture with two lines beside it. */
export const NewsHeader = styled("header")(({ theme }) => ({
  display: "grid",
  gridTemplateColumns: "40px 1fr",
  alignItems: "center",
  gap: theme.spacing(2),
  padding: theme.spacing(2),
  fontSize: 14,
  "& time": { display: "block", color: theme.palette.text.secondary },
}));
