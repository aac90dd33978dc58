import { Typography } from "@mui/material";

/** The office user's own account page. No section mounts it while it has nothing to edit. */
export const MyAccountPlaceholder = () => <Typography sx={{ p: 2 }}>Minha Conta</Typography>;
