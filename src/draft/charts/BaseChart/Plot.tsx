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
    const opened = openChart(element, null, { renderer: "svg" });
    chart.current = opened;
    opened.on("click", ({ dataIndex }) => latest.current.onClick?.(dataIndex));

    const fit = (width = element.clientWidth) => {
      if (width === opened.getWidth() && element.clientHeight === opened.getHeight()) return;
      opened.resize({ width });
      show(opened, latest.current.draw, false);
    };
    const observer = new ResizeObserver(() => fit());
    observer.observe(element);
    // Scaled down to the sheet, the texts of a wide chart could not be read.
    const leaving = new AbortController();
    const { signal } = leaving;
    const shrink = () => fit(Math.round(element.clientWidth * Math.min(1, PAPER / window.innerWidth)));
    window.addEventListener("beforeprint", shrink, { signal });
    window.addEventListener("afterprint", () => fit(), { signal });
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
