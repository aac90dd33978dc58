import workerAddress from "pdfjs-dist/legacy/build/pdf.worker.min.mjs?worker&url";
import { useLayoutEffect, useRef, useState } from "react";
import { Document, Page, pdfjs } from "react-pdf";
import "react-pdf/dist/Page/TextLayer.css";
import { useNearView } from "shared/hooks/useNearView";
import PageSkeleton from "./PageSkeleton";

/**
 * The library asks for its worker with every document, and never again once that did not arrive: it gets one
 * that stays on the device.
 */
export async function loadWorker() {
  const worker = await (await fetch(workerAddress)).blob();
  // For a file that is gone, hosts answer with the page.
  if (!worker.type.includes("javascript")) throw new TypeError("Failed to fetch the worker");
  // The development server gives it imports that only its own address can resolve.
  pdfjs.GlobalWorkerOptions.workerSrc = import.meta.env.DEV ? workerAddress : URL.createObjectURL(worker);
}

export interface Props {
  file: string;
  onError: () => void;
}

const MAX_WIDTH = 800;

/** All pages of a document, one below the other. */
export default function PdfPages({ file, onError }: Props) {
  const frame = useRef<HTMLDivElement>(null);
  const [width, setWidth] = useState(0);
  const [pages, setPages] = useState({ count: 0, ratio: 1 });
  useLayoutEffect(() => {
    const measure = () => setWidth(Math.min(frame.current!.clientWidth, MAX_WIDTH));
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(frame.current!);
    return () => observer.disconnect();
  }, []);

  return (
    <div ref={frame}>
      <Document
        file={file}
        loading={<PageSkeleton />}
        error={null}
        onLoadError={onError}
        onLoadSuccess={async (document) => {
          try {
            const { width, height } = (await document.getPage(1)).getViewport({ scale: 1 });
            setPages({ count: document.numPages, ratio: width / height });
          } catch {
            // A document that was closed meanwhile fails too.
            if (frame.current) onError();
          }
        }}
      >
        {Array.from({ length: pages.count }, (_, i) => (
          <PdfPage key={i} number={i + 1} width={width} ratio={pages.ratio} />
        ))}
      </Document>
    </div>
  );
}

/** Drawn only near the screen: the pictures of a long document would fill the memory of a phone. */
function PdfPage({ number, width, ratio }: { number: number; width: number; ratio: number }) {
  const [place, isNear] = useNearView<HTMLDivElement>();
  const [ownRatio, setOwnRatio] = useState(ratio);
  return (
    <div
      ref={place}
      style={{ width, aspectRatio: ownRatio, margin: "0 auto 8px", overflow: "hidden", background: "white" }}
    >
      {isNear && (
        <Page
          pageNumber={number}
          width={width}
          loading={null}
          error="Não foi possível mostrar esta página."
          renderAnnotationLayer={false}
          onLoadSuccess={({ originalWidth, originalHeight }) => setOwnRatio(originalWidth / originalHeight)}
        />
      )}
    </div>
  );
}
