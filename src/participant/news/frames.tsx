import { Card, styled } from "@mui/material";

export const NewsColumn = styled("div")({
  display: "flex",
  flexDirection: "column",
  alignItems: "center",
  gap: 10,
  maxWidth: 550,
  margin: "0 auto",
  padding: 10,
});

export const NewsFrame = styled(Card)(({ theme }) => ({
  width: "100%",
  maxWidth: 500,
  border: `1px solid ${theme.palette.divider}`,
  overflowWrap: "anywhere",
})) as typeof Card;
