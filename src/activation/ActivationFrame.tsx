/*
 * Holds the frame of the customer's pages and the small parts that they share: a column, a title
 * and a pair of buttons. The frame puts a banner above the page and the legal note below it.
 */
import { Box, Button, Stack, Typography } from "@mui/material";
import { AwayNotices, ResourceLoader, ScrollToTop } from "@trevon/core";
import type { ReactNode } from "react";

/** What stands around each of the customer's pages. */
export function ActivationFrame({ children }: { children: ReactNode }) {
  // The stack is at least as high as the window and its middle part grows, which keeps the footer
  // at the bottom under a short page.
  return (
    <Stack sx={{ minHeight: "100dvh" }}>
      <picture>
        <source
          media="(min-width: 600px)"
          srcSet={ResourceLoader.load("prod/banner/banner_migracao_web.png")}
        />
        <Box
          component="img"
          alt=""
          src={ResourceLoader.load("prod/banner/banner_migracao_mobile.png")}
          sx={{ display: "block", width: "100%" }}
        />
      </picture>
      <Stack sx={{ flex: 1, alignItems: "center", px: 2, py: 3 }}>
        <ScrollToTop>{children}</ScrollToTop>
      </Stack>
      <Typography
        component="footer"
        align="center"
        color="textSecondary"
        sx={{ p: 2, fontSize: 8, "@media (min-width: 1000px)": { fontSize: 10 } }}
      >
        Oferta sujeita à análise cadastral e à disponibilidade na sua região. Consulte as condições e o
        regulamento do plano junto à operadora.
      </Typography>
      <AwayNotices />
    </Stack>
  );
}

/**
 * Takes the full width up to `width` pixels, so it shrinks with a phone's screen and stays
 * readable on a wide one.
 */
export const Column = ({ width = 600, children }: { width?: number; children: ReactNode }) => (
  <Stack sx={{ width: "100%", maxWidth: width, gap: 2 }}>{children}</Stack>
);

/**
 * The page's one `h1`, drawn at a lighter weight so that a `<b>` within it stands out.
 */
export const Title = ({ children }: { children: ReactNode }) => (
  <Typography component="h1" variant="h5" sx={{ fontWeight: 400 }}>
    {children}
  </Typography>
);

interface ChoiceProps {
  no: string;
  onNo: () => void;
  yes: string;
  /** Without it the button submits its form. */
  onYes?: () => void;
  /**
   * Locks both buttons while a request runs, so that it is neither sent twice nor left halfway.
   */
  busy?: boolean;
}

/** The two ways on from a page. */
export function Choice({ no, onNo, yes, onYes, busy }: ChoiceProps) {
  // Whether `onYes` is given decides the type of the second button: the confirm screen passes it
  // and gets a plain button, the payment screen leaves it out and its form's `onSubmit` does the
  // work.
  return (
    <Stack direction="row" sx={{ gap: 2, "& > button": { flex: "1 1 auto" } }}>
      <Button variant="outlined" disabled={busy} onClick={onNo}>
        {no}
      </Button>
      <Button
        variant="contained"
        type={onYes ? "button" : "submit"}
        loading={busy}
        loadingPosition="start"
        onClick={onYes}
      >
        {yes}
      </Button>
    </Stack>
  );
}
