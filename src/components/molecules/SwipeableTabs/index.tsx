/*
 * Lays all pages side by side in a strip that scrolls and snaps, and keeps it in step with the
 * tabs. A tap on a tab scrolls the strip, a swipe picks the tab, and both end in `show`, which
 * alone changes the state and tells the caller. All pages are mounted at once, those out of view
 * being inert.
 */
import { TabFrame, type TabFrameProps, usePageStyles } from "draft/molecules/FixedTabs/TabFrame";
import { Observer } from "mobx-react-lite";
import { type UIEvent, useRef, useState } from "react";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()({
  pages: {
    flex: 1,
    minHeight: 0,
    display: "flex",
    overflowX: "auto",
    overscrollBehaviorX: "contain",
    scrollSnapType: "x mandatory",
    scrollbarWidth: "none",
    "& > *": { flex: "0 0 100%", minWidth: 0, scrollSnapAlign: "start", scrollSnapStop: "always" },
  },
});

/** Tabs whose pages follow the finger. */
export default function SwipeableTabs<Item>({ itemRenderer, onChange, ...others }: TabFrameProps<Item>) {
  const { classes } = useStyles();
  const { classes: page } = usePageStyles();
  const [shown, setShown] = useState(0);
  const pages = useRef<HTMLDivElement>(null);

  const show = (index: number) => {
    // A tap also causes scroll events, so an index that is already shown must not be reported
    // again.
    if (index === shown) return;
    setShown(index);
    onChange?.(index);
  };
  const handleTab = (index: number) => {
    // Each page is as wide as the strip: in one of 360px, page 2 starts at 720.
    pages.current!.scrollLeft = index * pages.current!.getBoundingClientRect().width;
    show(index);
  };
  const handleScroll = ({ currentTarget }: UIEvent<HTMLDivElement>) => {
    // Counted in pages: with 360px, a scroll of 540 gives 1.5, which is mid-swipe and ignored,
    // while 718 gives about 1.994, near enough to 2 to count as at rest.
    const position = currentTarget.scrollLeft / currentTarget.getBoundingClientRect().width;
    const atRest = Math.abs(position - Math.round(position)) < 0.01;
    if (atRest) show(Math.round(position));
  };

  return (
    <TabFrame {...others} value={shown} onChange={handleTab}>
      {(tie) => (
        <div ref={pages} className={classes.pages} onScroll={handleScroll}>
          {others.dataProvider.map((item, index) => (
            <div key={index} {...tie(index)} inert={index !== shown} className={page.page}>
              <div className={page.content}>
                <Observer>{() => <>{itemRenderer(item, index)}</>}</Observer>
              </div>
            </div>
          ))}
        </div>
      )}
    </TabFrame>
  );
}
