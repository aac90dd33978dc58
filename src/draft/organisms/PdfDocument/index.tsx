import RetryAlert from "draft/molecules/RetryAlert";
import { type ComponentType, useEffect, useState } from "react";
import PageSkeleton from "./PageSkeleton";
import type { Props as PagesProps } from "./PdfPages";

interface Props {
  /** The address of the file. */
  file: string;
}

/** Shows a PDF within the page. What it takes to do so is loaded with the first one. */
export default function PdfDocument({ file }: Props) {
  const [Pages, setPages] = useState<ComponentType<PagesProps> | null>(null);
  const [failed, setFailed] = useState(false);
  useEffect(() => {
    if (Pages || failed) return;
    import("./PdfPages").then(
      (module) => setPages(() => module.default),
      () => setFailed(true),
    );
  }, [Pages, failed]);

  if (failed) {
    return <RetryAlert message="Não foi possível mostrar o PDF." onRetry={() => setFailed(false)} />;
  }
  return Pages ? <Pages key={file} file={file} onError={() => setFailed(true)} /> : <PageSkeleton />;
}
