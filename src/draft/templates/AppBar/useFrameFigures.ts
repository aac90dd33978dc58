import { useEffect } from "react";
import { salesStore, ticketsStore, type UserScore, userScoresStore } from "stores";

/** Loads the counts and the score that the frame shows; a figure that does not come leaves its place empty. */
export function useFrameFigures() {
  useEffect(() => {
    let isHere = true;
    const keepScore = (score: UserScore) => {
      // The answer may be late, and the next user's frame already there.
      if (isHere) userScoresStore.init(score);
    };
    userScoresStore.mine().then(keepScore, () => keepScore({}));
    salesStore.countValidating().catch(() => {});
    if (ticketsStore.pendingResult === null) ticketsStore.pending().catch(() => {});
    return () => {
      isHere = false;
    };
  }, []);
}
