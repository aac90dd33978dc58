/*
 * Shows its children as slides in an Embla viewport, with arrows and dots below when there is more
 * than one stop. Embla owns the scroll position; its "select" and "reInit" events are copied into
 * `position`, from which the controls are drawn. With `autoplay` a timer moves the slides on, and
 * a pointer entering or focus arriving sets `resting`, which stops it.
 */
import ChevronLeft from "@mui/icons-material/ChevronLeft";
import ChevronRight from "@mui/icons-material/ChevronRight";
import { IconButton } from "@mui/material";
import useEmblaCarousel from "embla-carousel-react";
import { Children, type ReactNode, useEffect, useState } from "react";
import { makeStyles } from "tss-react/mui";

interface Props {
  children?: ReactNode;
  autoplay?: boolean;
  /** Milliseconds that a slide stays. */
  autoplaySpeed?: number;
  slidesToShow?: number;
  slidesToScroll?: number;
  className?: string;
}

/**
 * Each slide carries the gap as padding on its left; the negative margin of the row takes it back,
 * so that the first slide starts flush with the window.
 */
const GAP = 8;

/**
 * With four slides to show each gets a basis of 25%. `minWidth: 0` keeps wide content from
 * stretching a slide beyond that.
 */
const useStyles = makeStyles<{ slidesToShow: number }>()((theme, { slidesToShow }) => ({
  window: { overflow: "hidden" },
  slides: { display: "flex", marginLeft: -GAP, touchAction: "pan-y pinch-zoom" },
  slide: { flex: `0 0 ${100 / slidesToShow}%`, minWidth: 0, paddingLeft: GAP },
  controls: { display: "flex", alignItems: "center", justifyContent: "center" },
  dots: { display: "flex", justifyContent: "center", gap: 6, minWidth: 0, padding: theme.spacing(0, 1) },
  dot: { width: 8, height: 8, borderRadius: 4, background: "#c4c9d0" },
  current: { background: theme.palette.primary.main },
}));

/** Slides to swipe or to step through. */
export default function Carousel({
  children,
  autoplay = false,
  autoplaySpeed = 5000,
  slidesToShow = 1,
  slidesToScroll = 1,
  className,
}: Props) {
  const { classes, cx } = useStyles({ slidesToShow });
  const [viewport, carousel] = useEmblaCarousel({ align: "start", slidesToScroll, duration: 18 });
  // Until they are measured the slides are only counted, so that the controls have their place from the start.
  const [position, setPosition] = useState({ current: 0, count: Children.count(children) });
  const [resting, setResting] = useState(false);

  // The controls count stops, not slides: six slides, shown and scrolled three at a time, make two
  // stops and so two dots.
  useEffect(() => {
    if (!carousel) return;
    const update = () =>
      setPosition({ current: carousel.selectedScrollSnap(), count: carousel.scrollSnapList().length });
    // The events only tell of later changes, so the present state is read once here.
    update();
    carousel.on("select", update).on("reInit", update);
    return () => {
      carousel.off("select", update).off("reInit", update);
    };
  }, [carousel]);

  // After the last stop the timer returns to the first, although the arrows end there. Each change
  // of `resting` runs this anew, so a slide gets its full time again once the pointer has left.
  // Nothing moves by itself for users who ask for reduced motion.
  useEffect(() => {
    const isCalm = window.matchMedia("(prefers-reduced-motion: reduce)").matches;
    if (!carousel || !autoplay || resting || isCalm) return;
    const timer = setInterval(() => {
      if (carousel.canScrollNext()) carousel.scrollNext();
      else carousel.scrollTo(0);
    }, autoplaySpeed);
    return () => clearInterval(timer);
  }, [carousel, autoplay, autoplaySpeed, resting]);

  const { current, count } = position;
  return (
    <section
      aria-label="Carrossel"
      className={className}
      // Whoever reads or uses a slide keeps it.
      onPointerEnter={() => setResting(true)}
      onPointerLeave={() => setResting(false)}
      onFocus={() => setResting(true)}
      onBlur={() => setResting(false)}
    >
      <div ref={viewport} className={classes.window}>
        <div className={classes.slides}>
          {Children.map(children, (slide) => (
            <div className={classes.slide}>{slide}</div>
          ))}
        </div>
      </div>
      {count > 1 && (
        <div className={classes.controls}>
          <IconButton aria-label="Anterior" disabled={current === 0} onClick={() => carousel?.scrollPrev()}>
            <ChevronLeft />
          </IconButton>
          <div className={classes.dots} aria-hidden>
            {Array.from({ length: count }, (_, i) => (
              <span key={i} className={cx(classes.dot, i === current && classes.current)} />
            ))}
          </div>
          <IconButton
            aria-label="Próximo"
            disabled={current === count - 1}
            onClick={() => carousel?.scrollNext()}
          >
            <ChevronRight />
          </IconButton>
        </div>
      )}
    </section>
  );
}
