import { salesStore, ticketsStore, userScoresStore } from "stores";

/** Reads the counts and the score that the frame shows. One that does not come stays as it was. */
export const readFigures = ({ hasTickets = false } = {}) =>
  Promise.allSettled([
    userScoresStore.mine(),
    salesStore.countValidating(),
    hasTickets || ticketsStore.pending(),
  ]);
