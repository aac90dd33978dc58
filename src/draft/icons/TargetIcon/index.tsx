import Flag from "@mui/icons-material/Flag";
import Public from "@mui/icons-material/Public";
import { ResourceLoader } from "@trevon/core";
import StdPicture from "draft/atoms/StdPicture";
import GroupAvatarIcon from "../GroupAvatarIcon";
import PersonAvatarIcon from "../PersonAvatarIcon";

interface Props {
  /** The key of the target group's own picture. */
  picture?: string | null;
  /** The kind of the target, where the group has no picture. */
  kind?: string | null;
  size?: number;
}

/** Whose target it is: everybody's, a group's, the participant's own. */
export default function TargetIcon({ picture, kind, size = 22 }: Props) {
  if (picture) {
    return (
      <StdPicture
        src={ResourceLoader.load(picture)}
        width={size}
        height={size}
        style={{ flexShrink: 0, objectFit: "contain" }}
      />
    );
  }
  const look = { color: "primary", style: { flexShrink: 0, fontSize: size } } as const;
  switch (kind) {
    case "GLOBAL":
      return <Public {...look} />;
    case "COMPARTILHADA":
      return <GroupAvatarIcon {...look} />;
    case "INDIVIDUAL":
      return <PersonAvatarIcon {...look} />;
    default:
      return <Flag {...look} />;
  }
}
