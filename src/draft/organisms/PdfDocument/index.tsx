import lazyPiece from "draft/molecules/lazyPiece";
import RetryAlert from "draft/molecules/RetryAlert";
import { useState } from "react";
import PageSkeleton from "./PageSkeleton";

const PdfPages = lazyPiece(
  async () => {
    const { default: Pages, loadWorker } = await import("./PdfPages");
    await loadWorker();
    return { Pages };
  },
  <PageSkeleton />,
);

interface Props {
  /** The address of the file. */
  file: string;
}

/** Shows a PDF within the page. What it takes to do so is loaded with the first one. */
export default function PdfDocument({ file }: Props) {
  const [failed, setFailed] = useState(false);
  if (failed) {
    return <RetryAlert message="Não foi possível mostrar o PDF." onRetry={() => setFailed(false)} />;
  }
  return <PdfPages key={file} file={file} onError={() => setFailed(true)} />;
}
