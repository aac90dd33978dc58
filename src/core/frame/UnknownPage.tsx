import { Typography } from "@mui/material";
import { useLayoutEffect } from "react";
import { useRouter } from "../router/Router";

/** Stands where no route matches. */
export function UnknownPage() {
  const { pathname, replace } = useRouter();
  // A tab that waited for a link, with which another one has logged in.
  const isForGuests = /^\/(forgotten-password|first-access)\/?$/.test(pathname);
  useLayoutEffect(() => {
    if (isForGuests) replace("/");
  }, [isForGuests, replace]);
  return (
    !isForGuests && (
      <Typography color="textSecondary" align="center" sx={{ p: 6 }}>
        Esta página não existe ou o seu perfil não tem acesso a ela.
      </Typography>
    )
  );
}
