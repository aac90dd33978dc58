/*
 * Holds the place of a news post while the feed loads, using the same frame and header as the real
 * card so that the layout shifts little.
 */
import { Skeleton } from "@mui/material";
import { NewsFrame, NewsHeader } from "./frames";

const bar = (width: string) => <Skeleton variant="rounded" width={width} height={6} sx={{ my: 1 }} />;

export const NewsCardSkeleton = () => (
  <NewsFrame role="progressbar" aria-label="Carregando...">
    <NewsHeader>
      <Skeleton variant="circular" width={40} height={40} />
      <div>
        {bar("80%")}
        {bar("40%")}
      </div>
    </NewsHeader>
    <div style={{ padding: "0 16px 16px" }}>
      {bar("100%")}
      {bar("80%")}
    </div>
  </NewsFrame>
);
