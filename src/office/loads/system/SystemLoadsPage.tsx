import { Box, Typography } from "@mui/material";
import { Center } from "components";
import { AlertDialog, RichText } from "draft";
import { useState } from "react";
import { loadCards } from "./loadCards";
import { MonthlyCampaignLoadCard } from "./MonthlyCampaignLoadCard";
import { SheetLoadCard } from "./SheetLoadCard";

/** Every load that the backend offers, by client. */
export function SystemLoadsPage() {
  const [message, setMessage] = useState("");
  return (
    <Center>
      {loadCards.map((line, position) => {
        if ("heading" in line) {
          return (
            <Typography
              key={position}
              variant="h5"
              component="h2"
              sx={{ mt: position && 1, pb: 1, borderBottom: 1, borderColor: "divider", fontWeight: 700 }}
            >
              {line.heading}
            </Typography>
          );
        }
        if ("subheading" in line) {
          return (
            <Typography key={position} component="h3" color="textSecondary" sx={{ fontWeight: 700 }}>
              {line.subheading}
            </Typography>
          );
        }
        const Card = line.monthly ? MonthlyCampaignLoadCard : SheetLoadCard;
        return <Card key={position} {...line} setMessage={setMessage} />;
      })}
      <AlertDialog
        open={Boolean(message)}
        title="Resultado"
        message={
          <Box sx={{ whiteSpace: "normal" }}>
            <RichText>{message}</RichText>
          </Box>
        }
        onClose={() => setMessage("")}
      />
    </Center>
  );
}
