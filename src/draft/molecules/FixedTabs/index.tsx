import { Observer } from "mobx-react-lite";
import { TabFrame, type TabFrameProps, usePageStyles } from "./TabFrame";

interface Props<Item> extends TabFrameProps<Item> {
  /** The index of the shown tab. */
  value: number;
}

/** Tabs over one page at a time; the caller holds which. */
export default function FixedTabs<Item>({ itemRenderer, ...others }: Props<Item>) {
  const { classes } = usePageStyles();
  const { dataProvider, value } = others;
  return (
    <TabFrame {...others}>
      {(page) => (
        <div key={value} {...page(value)} className={classes.page}>
          <div className={classes.content}>
            <Observer>
              {() => <>{value in dataProvider && itemRenderer(dataProvider[value]!, value)}</>}
            </Observer>
          </div>
        </div>
      )}
    </TabFrame>
  );
}
