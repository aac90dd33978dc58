import { SvgIcon, type SvgIconProps } from "@mui/material";

export default function GroupAvatarIcon(props: SvgIconProps) {
  return (
    <SvgIcon {...props} viewBox="0 0 50 50">
      <circle cx="25" cy="25" r="24.5" fill="none" stroke="#E0E0E0" />
      <circle cx="25" cy="25" r="20" />
      <g fill="#fff">
        <circle cx="16.5" cy="20.5" r="3.2" />
        <circle cx="33.5" cy="20.5" r="3.2" />
        <path d="M9.5 31c0-3.5 2.5-5.5 7-5.5s7 2 7 5.5zM26.5 31c0-3.5 2.5-5.5 7-5.5s7 2 7 5.5z" />
      </g>
      {/* The outline in the colour of the disc parts the middle one from those behind. */}
      <g fill="#fff" stroke="currentColor" strokeWidth="1.5">
        <circle cx="25" cy="20.5" r="4.8" />
        <path d="M16.5 35c0-5 3-7.5 8.5-7.5s8.5 2.5 8.5 7.5z" />
      </g>
    </SvgIcon>
  );
}
