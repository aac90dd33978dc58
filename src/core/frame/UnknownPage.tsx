import { Typography } from "@mui/material";

/** Stands where no route matches. */
export const UnknownPage = () => (
  <Typography color="textSecondary" align="center" sx={{ p: 6 }}>
    Esta página não existe ou o seu perfil não tem acesso a ela.
  </Typography>
);
