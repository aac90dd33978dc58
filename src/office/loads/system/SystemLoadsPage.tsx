/*
 * Renders `loadCards` in order as headings, subheadings and cards, and gives every card the same
 * `setMessage`. Results therefore meet in one `useAction`, whose dialogs are rendered once at the
 * end.
 */
import { Box, Typography } from "@mui/material";
import { Center } from "components";
import { RichText, useAction } from "draft";
import { loadCards } from "./loadCards";
import { MonthlyCampaignLoadCard } from "./MonthlyCampaignLoadCard";
import { SheetLoadCard } from "./SheetLoadCard";

/** Every load that the backend offers, by client. */
export function SystemLoadsPage() {
  // The result of one load waits until that of another is read.
  const { tell, dialogs } = useAction();
  const setMessage = (message: string) =>
    tell({
      title: "Resultado",
      message: (
        <Box sx={{ whiteSpace: "normal" }}>
          <RichText>{message}</RichText>
        </Box>
      ),
    });
  return (
    <Center>
      {loadCards.map((line, position) => {
        if ("heading" in line) {
          // `position && 1` is 0 for the first line, so only later headings get a top margin.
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
        // Only loads are left here, the two heading shapes having returned above; that is what
        // lets the type checker see `monthly`.
        const Card = line.monthly ? MonthlyCampaignLoadCard : SheetLoadCard;
        // The position can serve as key because the list is a constant, not sorted or filtered
        // here.
        return <Card key={position} {...line} setMessage={setMessage} />;
      })}
      {dialogs}
    </Center>
  );
}
