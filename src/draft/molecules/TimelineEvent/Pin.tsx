/** The large node of the default timeline; neighbours join at the pointed ends of their bands. */
export function Pin({ color, width = 190 }: { color: string; width?: number }) {
  const middle = width / 2;
  return (
    <svg width={width} height={187} style={{ display: "block" }} aria-hidden>
      <g fill={color}>
        <circle cx={middle} cy="48" r="40" />
        <path d={`M${middle - 2} 86h4v34h-4z`} />
        <path d={`M0 112h${width - 10}l10 14-10 14H0l10-14z`} />
      </g>
      <circle cx={middle} cy="126" r="6" fill="#fff" />
    </svg>
  );
}
