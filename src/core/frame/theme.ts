import { alpha, createTheme, darken, getContrastRatio, type Theme } from "@mui/material/styles";

declare module "@mui/material/styles" {
  interface PaletteColor {
    /** A translucent shade for highlighted rows and cards. */
    transparency: string;
    /** Dark enough for small text on the page and on `transparency`. */
    readable: string;
    /** The colour at an opacity between 0 and 1. */
    custom: (opacity: number) => string;
  }
  interface Palette {
    appbar: { main: string; contrastText: string };
    contrastText: string;
  }
  interface PaletteOptions {
    appbar?: { main: string; contrastText: string };
    contrastText?: string;
  }
}

const PAGE = "#efefef";

/** Links and quiet actions are small text: their colour is darkened until it can be read on the page. */
const readable = (colour: string): string =>
  getContrastRatio(colour, PAGE) >= 4.5 ? colour : readable(darken(colour, 0.04));

/** The theme of every screen, built from the two colours of the realm's brand. */
export function buildTheme(primary: string, secondary: string): Theme {
  const shades = (main: string) => ({
    main,
    contrastText: "#ffffff",
    transparency: alpha(main, 0.08),
    readable: readable(main),
    custom: (opacity: number) => alpha(main, opacity),
  });
  return createTheme({
    palette: {
      primary: shades(primary),
      secondary: shades(readable(secondary)),
      background: { default: PAGE, paper: "#ffffff" },
      text: { primary: "#1f2328", secondary: "#5f6670" },
      appbar: { main: primary, contrastText: "#ffffff" },
      contrastText: "#ffffff",
    },
    shape: { borderRadius: 12 },
    spacing: 8,
    typography: {
      fontFamily: "Roboto, sans-serif",
      h5: { fontSize: 24, fontWeight: 700 },
      h6: { fontSize: 20, fontWeight: 700, lineHeight: 1.3 },
      subtitle1: { fontSize: 16, fontWeight: 500, lineHeight: 1.4 },
      body1: { fontSize: 16 },
      body2: { fontSize: 14 },
      caption: { fontSize: 12 },
      button: { textTransform: "none", fontWeight: 500, fontSize: 15 },
    },
    transitions: { duration: { enteringScreen: 180, leavingScreen: 150, standard: 180, complex: 200 } },
    components: {
      MuiAlert: { defaultProps: { closeText: "Fechar" } },
      MuiAutocomplete: {
        defaultProps: {
          clearText: "Limpar",
          closeText: "Fechar",
          loadingText: "Carregando...",
          noOptionsText: "Sem opções",
          openText: "Abrir",
        },
      },
      MuiPaper: { defaultProps: { elevation: 0 } },
      MuiCard: { defaultProps: { elevation: 0 } },
      MuiButton: {
        defaultProps: { color: "secondary", disableElevation: true, disableFocusRipple: true },
        styleOverrides: {
          root: { minHeight: 44 },
          // Brand colours are often too light for thin white letters.
          contained: { fontWeight: 700 },
          // Its own grey could hardly be seen on that of a busy button.
          loadingIndicator: ({ theme }) => ({ color: theme.palette.secondary.main }),
        },
      },
      MuiButtonBase: {
        styleOverrides: {
          root: {
            fontFamily: "inherit",
            "&.Mui-focusVisible": { outline: `2px solid ${secondary}`, outlineOffset: 2 },
          },
        },
      },
      MuiCircularProgress: { defaultProps: { color: "secondary" } },
      MuiIconButton: { styleOverrides: { root: { minWidth: 44, minHeight: 44 } } },
      MuiInputBase: {
        styleOverrides: {
          // Hints and values that cannot be changed are there to be read, too.
          input: ({ theme }) => ({
            "&::placeholder": { opacity: 0.65 },
            "&.Mui-disabled": { WebkitTextFillColor: theme.palette.text.secondary },
          }),
        },
      },
      // The focus has the colour that it has on buttons; the other one may look like an error.
      MuiFormControl: { defaultProps: { color: "secondary" } },
      MuiTextField: { defaultProps: { color: "secondary", variant: "outlined", fullWidth: true } },
      // When a choice is missing, the browser scrolls to this hidden input: as high as its field, it brings all of that
      // into view.
      MuiSelect: { styleOverrides: { nativeInput: { height: "100%" } } },
      MuiDialog: { styleOverrides: { paper: { margin: 16 } } },
      // A second press must not reach the entries of a menu or the buttons of a window that is already closing.
      MuiModal: { variants: [{ props: { open: false }, style: { pointerEvents: "none" } }] },
      // The box of a passing message lies over the whole header, and only the message takes presses.
      MuiSnackbar: {
        styleOverrides: { root: { pointerEvents: "none", "& > *": { pointerEvents: "auto" } } },
      },
      MuiCssBaseline: {
        styleOverrides: {
          // The browser scrolls to a field that is missing, and the header lies over the page.
          html: { scrollPaddingTop: 96 },
          "@media (prefers-reduced-motion: reduce)": {
            "*, *::before, *::after": {
              animationDuration: "1ms !important",
              animationIterationCount: "1 !important",
              // Any other duration gives every element a transition, and grids would measure stale widths.
              transitionDuration: "0s !important",
            },
          },
        },
      },
    },
  });
}
