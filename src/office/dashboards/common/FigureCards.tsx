import { Grid } from "@mui/material";
import { ResumeCardBusy } from "components";

interface FigureCard {
  title: string;
  /** Templates over the data. */
  content: string;
  leftFooter: string;
  icon: string;
}

/** The four figures at the head of a dashboard. */
export function FigureCards({ cards, data }: { cards: FigureCard[]; data?: object | null }) {
  return (
    <Grid container spacing={2}>
      {cards.map((card) => (
        <Grid key={card.title} size={{ xs: 12, sm: 6, md: 3 }}>
          <ResumeCardBusy {...card} data={data} variant="right" leftFooterIcon="info" />
        </Grid>
      ))}
    </Grid>
  );
}
