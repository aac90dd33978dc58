/*
 * Makes page components that each show one backend chart in an iframe. A page first asks for the
 * address, then mounts the frame, and stays busy until the frame has loaded or there is a message
 * to show.
 */
import { useLoad } from "@trevon/core";
import { ModalBusy, Span } from "components";
import { RetryAlert } from "draft";
import { useState } from "react";
import { useSettled } from "shared/hooks/useSettled";
import { embeddedChartAddress } from "stores";

/** A frame reports no failure, so only time tells. In milliseconds. */
const PATIENCE = 30_000;

/** A chart that the backend draws as a page of its own. */
const embedded = (chart: number, frameId: string) =>
  function EmbeddedChartPage() {
    const load = useLoad(() => embeddedChartAddress(chart), []);
    // Withheld during a reload, so that a retry takes the old frame away and mounts a new one even
    // for the same address.
    const iframeUrl = load.busy || load.errorMessage ? undefined : load.answer;
    const [isShown, setShown] = useState(false);
    // The clock runs only while there is an address and nothing has loaded. A late frame stays
    // mounted, and the message goes if it loads after all.
    const isLate = useSettled(Boolean(iframeUrl) && !isShown, PATIENCE);
    const message = isLate ? "O gráfico demorou para responder. Tente novamente." : load.errorMessage;
    return (
      <Span vertical>
        <ModalBusy busy={!isShown && !message} />
        {message && <RetryAlert message={message} onRetry={load.reload} />}
        {iframeUrl && (
          <iframe
            id={frameId}
            title={`Gráfico ${chart}`}
            src={iframeUrl}
            style={{ flex: "1 0 320px", border: 0, background: "transparent" }}
            onLoad={() => setShown(true)}
          />
        )}
      </Span>
    );
  };

/**
 * Made once, at module level: a component created during rendering would be a new type each time
 * and would lose its state and its frame.
 */
export const EmbeddedChart1Page = embedded(1, "embed04");
export const EmbeddedChart2Page = embedded(2, "embed01");
export const EmbeddedChart3Page = embedded(3, "embed01");
export const EmbeddedChart4Page = embedded(4, "embed01");
export const EmbeddedChart7Page = embedded(7, "embed05");
export const EmbeddedChart10Page = embedded(10, "embed06");
export const EmbeddedChart11Page = embedded(11, "embed07");
export const EmbeddedChart14Page = embedded(14, "embed08");
