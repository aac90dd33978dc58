import { Box, type BoxProps } from "@mui/material";
import { Link as PushLink } from "../../router/Link";
import { useRouter } from "../../router/Router";
import { isLoginLink } from "../../session/client";
import { openOutside } from "../../session/shell";

interface LinkProps extends BoxProps<"a"> {
  href?: string;
}

/** Smaller than the toolkit's link, which every first visit would load. */
const Link = ({ sx, ...others }: LinkProps) => (
  <Box
    component="a"
    {...others}
    sx={{
      color: "secondary.main",
      textDecoration: "none",
      "&:hover": { textDecoration: "underline" },
      ...(sx as object),
    }}
  />
);

/** To another login page. */
export function PageLink({ href, ...others }: LinkProps & { href: string }) {
  const { pathname } = useRouter();
  // Whoever leaves a login link starts afresh, with the login that the device had.
  return <Link {...others} {...(isLoginLink(pathname) ? { href } : { component: PushLink, to: href })} />;
}

export const BackLink = () => (
  <PageLink href="/" sx={{ py: 1.5, textAlign: "center" }}>
    Voltar ao login
  </PageLink>
);

export function OutsideLink({ href, ...others }: LinkProps) {
  return (
    <Link
      {...others}
      href={href}
      sx={{ color: "text.secondary" }}
      onClick={(event) => {
        event.preventDefault();
        if (href) openOutside(href);
      }}
    />
  );
}
