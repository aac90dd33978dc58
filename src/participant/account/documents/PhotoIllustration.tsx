/*
 * Looks the requested side up in a table of SVG fragments and frames it as a grey line sketch,
 * which screen readers skip.
 */
import { Box } from "@mui/material";
import type { DocumentSide } from "stores";

/**
 * Front and back share this outline; with 20 + 160 = 180 and 22 + 104 = 126 it stays inside the
 * 200 by 148 view box.
 */
const card = <rect x="20" y="22" width="160" height="104" rx="10" />;

const drawings = {
  selfie: (
    <>
      <rect x="60" y="4" width="80" height="140" rx="12" />
      <circle cx="100" cy="58" r="19" />
      <path d="M92 64q8 7 16 0M72 116c0-38 56-38 56 0M92 132h16" />
    </>
  ),
  front: (
    <>
      {card}
      <circle cx="62" cy="62" r="13" />
      <path d="M40 104c0-28 44-28 44 0M104 54h56M104 74h56M104 94h34" />
    </>
  ),
  back: (
    <>
      {card}
      <path d="M40 48h120M40 66h120M40 84h60M112 106q10-22 16-8t14 0 18 2" />
    </>
  ),
};

export const PhotoIllustration = ({ side }: { side: DocumentSide }) => (
  <Box
    component="svg"
    aria-hidden
    viewBox="0 0 200 148"
    sx={{
      width: 240,
      color: "grey.500",
      fill: "none",
      stroke: "currentColor",
      strokeWidth: 4,
      strokeLinecap: "round",
    }}
  >
    {drawings[side]}
  </Box>
);
