/*
 * Draws a white head and shoulders on a ringed disc; `viewBox` follows the spread props, so
 * callers cannot change the grid.
 */
import { SvgIcon, type SvgIconProps } from "@mui/material";

export default function PersonAvatarIcon(props: SvgIconProps) {
  return (
    <SvgIcon {...props} viewBox="0 0 50 50">
      <circle cx="25" cy="25" r="24.5" fill="none" stroke="#E0E0E0" />
      <circle cx="25" cy="25" r="20" />
      <g fill="#fff">
        <circle cx="25" cy="20" r="5" />
        <path d="M15 34c0-5 4-7.5 10-7.5s10 2.5 10 7.5z" />
      </g>
    </SvgIcon>
  );
}
