import { Tab, Tabs, type TabsProps } from "@mui/material";
import { Observer } from "mobx-react-lite";
import { type ReactNode, useId, useLayoutEffect, useRef, useState } from "react";
import { makeStyles } from "tss-react/mui";

export interface TabFrameProps<Item> {
  dataProvider: readonly Item[];
  /** Gets the index of the tab. */
  onChange?: (index: number) => void;
  /** The `name` of the item unless it is given. */
  labelRenderer?: (item: Item) => ReactNode;
  itemRenderer: (item: Item, index: number) => ReactNode;
  variant?: TabsProps["variant"];
}

interface Props<Item> extends Omit<TabFrameProps<Item>, "itemRenderer"> {
  value: number;
  /** The pages; `page` gives the properties that tie one to its tab. */
  children: (page: (index: number) => object) => ReactNode;
}

const useStyles = makeStyles()((theme) => ({
  root: { display: "flex", flexDirection: "column", minHeight: 320 },
  bar: {
    flexShrink: 0,
    minHeight: 48,
    color: theme.palette.appbar.contrastText,
    backgroundColor: theme.palette.appbar.main,
  },
  tab: { opacity: 0.8, "&, &.Mui-selected": { color: "inherit" }, "&.Mui-selected": { opacity: 1 } },
  indicator: { height: 3, backgroundColor: "currentColor" },
}));

export const usePageStyles = makeStyles()({
  page: { height: "100%", overflowY: "auto" },
  content: {
    maxWidth: 700 + 2 * 16,
    margin: "0 auto",
    paddingBottom: "env(safe-area-inset-bottom)",
    "& > .MuiAlert-root": { margin: 16 },
  },
});

const nameOf = (item: any): ReactNode => item.name ?? item.g?.("name");

/** A tab bar over pages that scroll by themselves, so that each keeps its place. */
export function TabFrame<Item>({
  dataProvider,
  value,
  onChange,
  labelRenderer = nameOf,
  variant = "scrollable",
  children,
}: Props<Item>) {
  const { classes } = useStyles();
  const id = useId();
  const { frame, top } = useTop();
  return (
    <Observer>
      {() => (
        <div ref={frame} className={classes.root} style={{ height: `calc(100dvh - ${top}px)` }}>
          <Tabs
            className={classes.bar}
            classes={{ indicator: classes.indicator }}
            variant={variant}
            allowScrollButtonsMobile
            value={value}
            onChange={(_, index) => onChange?.(index)}
          >
            {dataProvider.map((item, index) => (
              <Tab
                key={index}
                id={`${id}tab${index}`}
                aria-controls={`${id}page${index}`}
                className={classes.tab}
                label={labelRenderer(item)}
              />
            ))}
          </Tabs>
          {children((index) => ({
            id: `${id}page${index}`,
            role: "tabpanel",
            "aria-labelledby": `${id}tab${index}`,
          }))}
        </div>
      )}
    </Observer>
  );
}

/** Where the frame starts: under the app bar, whose height depends on the device and on its notices. */
function useTop() {
  const frame = useRef<HTMLDivElement>(null);
  const [top, setTop] = useState(0);
  useLayoutEffect(() => {
    const measure = () => setTop(frame.current!.getBoundingClientRect().top + window.scrollY);
    measure();
    window.addEventListener("resize", measure);
    return () => window.removeEventListener("resize", measure);
  }, []);
  return { frame, top };
}
