/*
 * Lays events in a strip that scrolls sideways and fills it up with placeholders. The variant
 * settles the default height, the kind of placeholder and the spacing, and it is set on the events
 * by cloning, so a variant of their own does not count.
 */
import type { TimelineVariant } from "draft/molecules/TimelineEvent";
import TimelinePlaceholder from "draft/molecules/TimelinePlaceholder";
import TimelinePlaceholderSimple from "draft/molecules/TimelinePlaceholderSimple";
import TimelinePlaceholderSmall from "draft/molecules/TimelinePlaceholderSmall";
import {
  Children,
  cloneElement,
  type HTMLAttributes,
  type ReactElement,
  useLayoutEffect,
  useRef,
} from "react";
import { makeStyles } from "tss-react/mui";

/**
 * The HTML attribute placeholder is left out because the name is a flag here.
 */
interface Props extends Omit<HTMLAttributes<HTMLDivElement>, "placeholder"> {
  variant?: TimelineVariant;
  height?: number;
  /** Fewer events are filled up with placeholders, when `placeholder` is set. */
  minEvents?: number;
  /** 0 shows all. */
  maxEvents?: number;
  placeholder?: boolean;
}

/**
 * Used when no height is given; a height in style still wins over both.
 */
const HEIGHTS = { small: 95, simple: 135, default: 265 };

const PLACEHOLDERS = {
  small: TimelinePlaceholderSmall,
  simple: TimelinePlaceholderSimple,
  default: TimelinePlaceholder,
};

const useStyles = makeStyles()({
  root: {
    display: "flex",
    overflowX: "auto",
    overflowY: "hidden",
    whiteSpace: "nowrap",
    scrollbarWidth: "thin",
  },
  compact: { alignItems: "center", padding: "0 8px" },
  // The bands of neighbouring pins join.
  joined: { "& > * + *": { marginLeft: -10 } },
});

/** A row of events that scrolls sideways. */
export default function Timeline({
  variant = "default",
  height = HEIGHTS[variant],
  minEvents = 0,
  maxEvents = 0,
  placeholder,
  children,
  className,
  style,
  ...others
}: Props) {
  const { classes, cx } = useStyles();
  const strip = useRef<HTMLDivElement>(null);
  // Runs once, before the first paint, and moves the strip one visible width to the right. The
  // browser stops at the end: a strip of 300 with 400 of content starts at 100.
  useLayoutEffect(() => {
    const { current } = strip;
    if (current) current.scrollLeft = current.clientWidth;
  }, []);

  // toArray drops null and false, so children left out by a condition are not counted. What
  // remains has to be elements, since each shown child is cloned.
  const events = Children.toArray(children) as ReactElement<object>[];
  // Counted from all events, before maxEvents cuts them: 5 events with a minimum of 7 lack 2, and
  // more events than the minimum lack 0.
  const missing = placeholder ? Math.max(minEvents - events.length, 0) : 0;
  const Placeholder = PLACEHOLDERS[variant];
  // A maxEvents of 0 becomes undefined, so that slice keeps everything. The first placeholder is
  // marked as first even after events; quantity tells it how many there are.
  return (
    <div
      {...others}
      ref={strip}
      className={cx(classes.root, variant === "default" ? classes.joined : classes.compact, className)}
      style={{ height, ...style }}
    >
      {events
        .slice(0, maxEvents || undefined)
        .map((event, i) => cloneElement(event, { variant, first: i === 0 } as object))}
      {Array.from({ length: missing }, (_, i) => (
        <Placeholder key={i} first={i === 0} quantity={events.length} />
      ))}
    </div>
  );
}
