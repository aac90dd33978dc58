/*
 * Draws a bar that shows where `value` lies between `min` and `max` and, when it may change, takes
 * new values from pointer and keyboard. Clicks, drags and keys all end in `emit`, which rounds,
 * bounds and reports. The value belongs to the caller: only `dragging` is kept here, and the bar
 * moves once a new `value` is passed in. A drag begins with the capture of the pointer and ends
 * when that capture is lost.
 */
import {
  type ElementType,
  type HTMLAttributes,
  type KeyboardEvent,
  type PointerEvent,
  useState,
} from "react";
import { makeStyles } from "tss-react/mui";

/**
 * Callers can add their own classes to these rules through `classes`.
 */
type Rule = "root" | "container" | "track" | "trackBefore" | "trackAfter";

interface Props extends Omit<HTMLAttributes<HTMLElement>, "onChange" | "onDragStart" | "onDragEnd"> {
  value: number;
  min?: number;
  max?: number;
  step?: number;
  /** Without it the slider only displays. */
  onChange?: (event: { type: string }, value: number) => void;
  onDragStart?: (event: PointerEvent) => void;
  /**
   * Follows the loss of the pointer capture, so it also comes when a drag is cancelled.
   */
  onDragEnd?: (event: PointerEvent) => void;
  disabled?: boolean;
  vertical?: boolean;
  reverse?: boolean;
  component?: ElementType;
  classes?: Partial<Record<Rule, string>>;
  label?: unknown;
  onClickThumb?: unknown;
}

interface Look {
  vertical: boolean;
  disabled: boolean;
  reverse: boolean;
  /**
   * True with an `onChange` on a slider that is not disabled.
   */
  changes: boolean;
  /**
   * Turns the transition off, so that the bar keeps up with the finger.
   */
  dragging: boolean;
}

const useStyles = makeStyles<Look>()((theme, { vertical, disabled, reverse, changes, dragging }) => ({
  root: {
    display: "flex",
    alignItems: "center",
    justifyContent: "center",
    width: "100%",
    height: vertical ? "100%" : undefined,
    cursor: disabled ? "no-drop" : changes ? "pointer" : undefined,
    transform: reverse ? (vertical ? "scaleY(-1)" : "scaleX(-1)") : undefined,
    // A finger on a slider that only displays still scrolls the page.
    ...(changes && { minHeight: 44, touchAction: "none", userSelect: "none" }),
  },
  container: {
    position: "relative",
    overflow: "hidden",
    ...(vertical ? { width: 2, height: "100%" } : { width: "100%", height: 2 }),
  },
  track: {
    position: "absolute",
    top: 0,
    left: 0,
    width: "100%",
    height: "100%",
    background: disabled ? theme.palette.grey[400] : theme.palette.primary.main,
    transition: dragging
      ? "none"
      : theme.transitions.create(["width", "height"], {
          duration: theme.transitions.duration.short,
          easing: theme.transitions.easing.easeOut,
        }),
  },
  trackBefore: {},
  trackAfter: { opacity: 0.24 },
}));

const held = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max);

/** A bar without a thumb that shows a value and, with `onChange`, takes a new one from the pointer. */
export default function Slider({
  value,
  min = 0,
  max = 100,
  step,
  onChange,
  onDragStart,
  onDragEnd,
  disabled = false,
  vertical = false,
  reverse = false,
  component: Root = "div",
  classes: own,
  className,
  label: _,
  onClickThumb: __,
  ...others
}: Props) {
  const [dragging, setDragging] = useState(false);
  const changes = Boolean(onChange) && !disabled;
  // A slider disabled in the middle of a drag gets its transition back at once, before the capture
  // is lost.
  const look = { vertical, disabled, reverse, changes, dragging: dragging && changes };
  const { classes, cx } = useStyles(look, { props: { classes: own } });
  // The filled part in percent: 5 between 0 and 20 gives 25. When `min`, `max` and `value` are all
  // equal, 0 / 0 is NaN, which `||` turns into 0.
  const share = held((100 * (value - min)) / (max - min) || 0, 0, 100);

  // Bounding comes after rounding, because rounding can leave the range: with a step of 4 and a
  // maximum of 10, a wanted 10 rounds to 12 and is brought back to 10. A value equal to the
  // present one is not reported, so small moves within a step stay silent.
  const emit = (event: { type: string }, wanted: number) => {
    const rounded = step ? Math.round(wanted / step) * step : wanted;
    // Three decimals also take away what binary fractions add to multiples of a step.
    const next = held(Number(rounded.toFixed(3)), min, max);
    if (next !== value) onChange?.(event, next);
  };

  // Measures against the root, which holds the handlers, whichever inner element was hit. In a box
  // 200 pixels wide that starts at 50, a pointer at 110 is 0.3 along; between 0 and 100 that means
  // 30, or 70 when reversed. The mirroring in the styles changes only the drawing, so the share is
  // turned round here as well.
  const handlePointer = (event: {
    type: string;
    clientX: number;
    clientY: number;
    currentTarget: Element;
  }) => {
    const box = event.currentTarget.getBoundingClientRect();
    const part = vertical ? (event.clientY - box.top) / box.height : (event.clientX - box.left) / box.width;
    const along = held(part, 0, 1);
    emit(event, min + (max - min) * (reverse ? 1 - along : along));
  };

  const handleKey = (event: KeyboardEvent) => {
    // Without a step a key moves by a hundredth of the range, 0.01 between 0 and 1.
    const pace = step ?? (max - min) / 100;
    const targets: Record<string, number> = {
      ArrowRight: value + pace,
      ArrowUp: value + pace,
      ArrowLeft: value - pace,
      ArrowDown: value - pace,
      Home: min,
      End: max,
    };
    const wanted = targets[event.key];
    // Other keys, Tab among them, keep their usual effect; those handled would otherwise scroll
    // the page.
    if (wanted === undefined) return;
    event.preventDefault();
    emit(event, held(wanted, min, max));
  };

  const release = (event: PointerEvent) => {
    // Keeps `onDragEnd` paired with a drag that has begun.
    if (!dragging) return;
    setDragging(false);
    onDragEnd?.(event);
  };

  // False spreads to nothing, so a slider that only displays gets no tab stop and none of these
  // handlers. The one for the lost capture stands outside, as a drag has to end even after
  // `changes` has turned false.
  const handlers = changes && {
    tabIndex: 0,
    onClick: handlePointer,
    onKeyDown: handleKey,
    onPointerDown: (event: PointerEvent) => {
      // Only the main button, numbered 0 like a touch, starts a drag.
      if (event.button) return;
      // With the capture, moves still arrive here after the pointer has left the bar.
      event.currentTarget.setPointerCapture(event.pointerId);
      setDragging(true);
      onDragStart?.(event);
    },
    // Pressing alone reports nothing; the click that follows the release does. After a drag that
    // click finds the value already reached and `emit` drops it, provided the caller has taken it
    // over.
    onPointerMove: (event: PointerEvent) => dragging && handlePointer(event),
  };

  const size = `calc(${share}% - ${disabled ? 6 : 0}px)`;
  return (
    <Root
      {...others}
      {...handlers}
      // Also when it is switched off, or the finger taken away, in the middle of a drag.
      onLostPointerCapture={release}
      role="slider"
      aria-valuenow={value}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-orientation={vertical ? "vertical" : "horizontal"}
      aria-disabled={disabled || undefined}
      aria-readonly={!onChange || undefined}
      className={cx(classes.root, className)}
    >
      <div className={classes.container}>
        <div className={cx(classes.track, classes.trackAfter)} />
        <div
          className={cx(classes.track, classes.trackBefore)}
          style={vertical ? { height: size } : { width: size }}
        />
      </div>
    </Root>
  );
}
