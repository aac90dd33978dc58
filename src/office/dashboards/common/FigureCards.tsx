import { Grid } from "@mui/material";
import { ResumeCardBusy } from "components";

interface FigureCard {
  title: string;
  /** Templates over the data. */
  content: string;
  leftFooter: string;
  icon: string;
}

interface Props {
  cards: FigureCard[];
  data?: object | null;
  /** The figures are those of an earlier request. */
  outdated?: boolean;
}

const DIMMED = { opacity: 0.5, transition: "opacity 150ms 150ms" };

/** The four figures at the head of a dashboard. */
export function FigureCards({ cards, data, outdated }: Props) {
  return (
    <Grid container spacing={2} aria-busy={outdated} sx={outdated ? DIMMED : null}>
      {cards.map((card) => (
        <Grid key={card.title} size={{ xs: 12, sm: 6, md: 3 }}>
          <ResumeCardBusy {...card} data={data} variant="right" leftFooterIcon="info" />
        </Grid>
      ))}
    </Grid>
  );
}
