import type { ECharts } from "echarts/core";
import { useEffect, useRef } from "react";
import { makeStyles } from "tss-react/mui";
import { drawOn, openChart } from "./echarts";
import type { Draw } from "./options";

interface Props {
  draw: Draw;
  onClick?: (position: number) => void;
}

const useStyles = makeStyles()({
  root: {
    position: "absolute",
    inset: 0,
    // No script runs once the page is laid out on paper.
    "& > div, & svg": { width: "100% !important", height: "100% !important" },
  },
});

/** The width of a sheet, in pixels. */
const PAPER = 720;

/** The drawing itself, in all the room that it is given. */
export default function Plot(props: Props) {
  const { classes } = useStyles();
  const root = useRef<HTMLDivElement>(null);
  const chart = useRef<ECharts>(null);
  const latest = useRef(props);

  useEffect(() => {
    const element = root.current!;
    // What is hidden has no size yet, and the library complains of that.
    const sizeOnScreen = () => ({ width: element.clientWidth || PAPER, height: element.clientHeight || 300 });
    const opened = openChart(element, null, { renderer: "svg", ...sizeOnScreen() });
    chart.current = opened;
    opened.on("click", ({ dataIndex }) => latest.current.onClick?.(dataIndex));

    const fit = ({ width, height }: { width: number; height: number }) => {
      if (width === opened.getWidth() && height === opened.getHeight()) return;
      opened.resize({ width, height });
      show(opened, latest.current.draw, false);
    };
    const observer = new ResizeObserver(() => fit(sizeOnScreen()));
    observer.observe(element);
    const leaving = new AbortController();
    const printing = (event: "beforeprint" | "afterprint", handle: () => void) =>
      window.addEventListener(event, handle, { signal: leaving.signal });
    // Scaled down to the sheet, the texts of a wide chart could not be read.
    printing("beforeprint", () => {
      const { width, height } = sizeOnScreen();
      fit({ width: Math.round(width * Math.min(1, PAPER / window.innerWidth)), height });
    });
    printing("afterprint", () => fit(sizeOnScreen()));
    return () => {
      leaving.abort();
      observer.disconnect();
      opened.dispose();
    };
  }, []);

  useEffect(() => {
    latest.current = props;
    show(chart.current!, props.draw);
  });

  return <div ref={root} className={classes.root} aria-hidden />;
}

function show(chart: ECharts, draw: Draw, isAnimated = true) {
  const [width, height] = [chart.getWidth(), chart.getHeight()];
  const option = draw(width, height);
  drawOn(chart, isAnimated ? option : { ...option, animation: false });
  if (!isAnimated) chart.getZr().flush();
  chart.getDom().querySelector("svg")?.setAttribute("viewBox", `0 0 ${width} ${height}`);
}
