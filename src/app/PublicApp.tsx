import { Box, CssBaseline } from "@mui/material";
import { ThemeProvider } from "@mui/system";
import { AppStore, apiSetup, buildTheme, type Route, Router } from "@trevon/core";
import { useState } from "react";
import { primaryColor, secondaryColor } from "./brand";

interface Props {
  api: string;
  routes: Route[];
  /** In place of the brand's main colour. */
  primary?: string;
}

/** A root for pages that are open to everyone. */
export function PublicApp({ api, routes, primary = primaryColor }: Props) {
  const [theme] = useState(() => {
    apiSetup(api, AppStore.token, AppStore);
    return buildTheme(primary, secondaryColor);
  });
  return (
    <ThemeProvider theme={theme}>
      <CssBaseline />
      <Box component="main" sx={{ flex: 1, minWidth: 0 }}>
        <Router routes={routes} />
      </Box>
    </ThemeProvider>
  );
}
