/*
 * Draws a white sheet with a heading and eight lines of uneven width, at most 800 pixels wide. The
 * role and label tell screen readers that the PDF is loading.
 */
import { Skeleton } from "@mui/material";

/** The shape of the first page while the document loads. */
export default function PageSkeleton() {
  return (
    <div
      role="progressbar"
      aria-label="Carregando o PDF"
      style={{
        maxWidth: 800,
        margin: "0 auto",
        aspectRatio: "1 / 1.414",
        padding: "8%",
        background: "white",
      }}
    >
      <Skeleton height={32} width="60%" sx={{ mb: 3 }} />
      {[96, 100, 92, 98, 70, 95, 100, 60].map((width, i) => (
        <Skeleton key={i} width={`${width}%`} />
      ))}
    </div>
  );
}
