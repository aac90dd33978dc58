import { Link as StyledLink } from "@mui/material";
import { Link } from "@trevon/core";
import type { ReactNode } from "react";

interface Props {
  /** A path of the application, such as "/manage/users/7". */
  to: string;
  children: ReactNode;
}

/** A link within a text or a cell. Its click stops here, as the row around it may open something else. */
export default function SectionLink({ to, children }: Props) {
  return (
    <StyledLink component={Link} to={to} color="secondary" onClick={(event) => event.stopPropagation()}>
      {children}
    </StyledLink>
  );
}
