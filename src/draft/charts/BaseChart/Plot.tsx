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
    // Paper is narrower than the window, and no script runs while it is laid out.
    "& > div, & svg": { width: "100% !important", height: "100% !important" },
  },
});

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
    const observer = new ResizeObserver(() => {
      if (element.clientWidth === opened.getWidth() && element.clientHeight === opened.getHeight()) return;
      opened.resize();
      show(opened, latest.current.draw);
    });
    observer.observe(element);
    return () => {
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

function show(chart: ECharts, draw: Draw) {
  const [width, height] = [chart.getWidth(), chart.getHeight()];
  drawOn(chart, draw(width, height));
  chart.getDom().querySelector("svg")?.setAttribute("viewBox", `0 0 ${width} ${height}`);
}
