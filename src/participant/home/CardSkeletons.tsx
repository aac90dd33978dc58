import { Box, Skeleton, Stack } from "@mui/material";

/** Campaign cards in outline, while the campaigns load for the first time. */
export const CardSkeletons = () => (
  <Stack spacing={1.5} role="progressbar" aria-label="Carregando as campanhas">
    <Skeleton width={160} height={24} />
    {[0, 1, 2].map((i) => (
      <Stack key={i} spacing={1.5} sx={{ p: 2, borderRadius: 1, bgcolor: "background.paper" }}>
        <div>
          <Skeleton width="60%" height={20} />
          <Skeleton width="30%" height={16} />
        </div>
        <Stack direction="row" spacing={1}>
          {[0, 1, 2].map((box) => (
            <Skeleton key={box} variant="rounded" height={72} sx={{ flex: 1 }} />
          ))}
        </Stack>
        <Skeleton variant="rounded" height={44} />
      </Stack>
    ))}
  </Stack>
);

/** A heading, an award and the controls below it. */
export const HighlightSkeleton = () => (
  <Box sx={{ pb: "44px" }}>
    <Skeleton width={100} height={28} sx={{ mb: 1 }} />
    <Skeleton variant="rounded" sx={{ height: "auto", aspectRatio: "1 / 0.535" }} />
  </Box>
);
