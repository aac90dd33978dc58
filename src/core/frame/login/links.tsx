import { Link, type LinkProps } from "@mui/material";
import { useRouter } from "../../router/Router";
import { isLoginLink } from "../../session/client";
import { openOutside } from "../../session/shell";

/** To another login page. */
export function PageLink({ href, ...others }: LinkProps & { href: string }) {
  const { push, pathname } = useRouter();
  return (
    <Link
      {...others}
      href={href}
      color="secondary"
      underline="hover"
      onClick={(event) => {
        // Whoever leaves a login link starts afresh, with the login that the device had.
        if (isLoginLink(pathname)) return;
        event.preventDefault();
        push(href);
      }}
    />
  );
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
      color="textSecondary"
      underline="hover"
      onClick={(event) => {
        event.preventDefault();
        if (href) openOutside(href);
      }}
    />
  );
}
