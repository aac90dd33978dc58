import { CardContent, CardHeader, Skeleton } from "@mui/material";
import { NewsFrame } from "./frames";

const bar = (width: string) => <Skeleton variant="rounded" width={width} height={6} sx={{ my: 1 }} />;

export const NewsCardSkeleton = () => (
  <NewsFrame role="progressbar" aria-label="Carregando...">
    <CardHeader
      avatar={<Skeleton variant="circular" width={40} height={40} />}
      title={bar("80%")}
      subheader={bar("40%")}
    />
    <CardContent sx={{ pt: 0 }}>
      {bar("100%")}
      {bar("80%")}
    </CardContent>
  </NewsFrame>
);
