import { Disc, EMPTY } from "../TimelineEvent/Disc";

interface Props {
  /** The first placeholder of the row. */
  first?: boolean;
  /** The number of events before the placeholders. */
  quantity?: number;
}

/** An empty place of the "simple" timeline. */
export default function TimelinePlaceholderSimple({ first = false, quantity = 0 }: Props) {
  return <Disc variant="simple" color={EMPTY} linked={!first || quantity > 0} aria-hidden />;
}
