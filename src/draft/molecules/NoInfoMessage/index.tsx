/*
 * Centres a large grey icon over a message in the space its parent leaves; `component="div"` lets
 * the message hold block elements, which a paragraph may not contain.
 */
import Info from "@mui/icons-material/InfoOutlined";
import { Stack, Typography } from "@mui/material";
import type { ReactNode } from "react";

/** Fills the place of what is not there, and says so. */
export default function NoInfoMessage({ message }: { message?: ReactNode }) {
  return (
    <Stack
      spacing={1}
      sx={{ flexGrow: 1, alignItems: "center", justifyContent: "center", p: 3, textAlign: "center" }}
    >
      <Info sx={{ fontSize: 70, color: "grey.400" }} />
      <Typography component="div" variant="body2" color="textSecondary">
        {message}
      </Typography>
    </Stack>
  );
}
