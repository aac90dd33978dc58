import { openOutside, phoneShell } from "@trevon/core";
import { type MouseEvent, useMemo } from "react";
import { makeStyles } from "tss-react/mui";
import { bounded, readMarkup } from "./readMarkup";

interface Props {
  /** HTML written by users; plain text serves as well. */
  children?: string | null;
  /** "span" within a sentence. */
  component?: "div" | "span";
  className?: string;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    overflowWrap: "break-word",
    "& :where(a)": { color: theme.palette.secondary.main },
    // The browser's own sizes, which multiply when these are nested.
    "& :where(h1)": { fontSize: bounded("2em") },
    "& :where(h2)": { fontSize: bounded("1.5em") },
    "& :where(h3, big)": { fontSize: bounded("1.17em") },
    // Neither may widen the page of a phone.
    "& :where(pre)": { whiteSpace: "pre-wrap" },
    "& :where(table)": { display: "block", overflowX: "auto" },
  },
  plain: { whiteSpace: "pre-line" },
}));

/** Draws texts that users wrote as HTML; nothing else in the application does. */
export default function RichText({ children, component: Root = "div", className }: Props) {
  const { classes, cx } = useStyles();
  const isMarkup = /[<&]/.test(children ?? "");
  // Without a tag it was typed as plain text, "P&D" too, and its lines are meant.
  const isPlain = !/<[a-z/]/i.test(children ?? "");
  const content = useMemo(() => (isMarkup ? readMarkup(children!) : children), [isMarkup, children]);
  if (!children) return null;
  return (
    <Root className={cx(classes.root, isPlain && classes.plain, className)} onClick={openInShell}>
      {content}
    </Root>
  );
}

/** The phone shell would follow a link in our own window. */
function openInShell(event: MouseEvent) {
  const link = (event.target as Element).closest<HTMLAnchorElement>("a[href]");
  if (!link || !phoneShell().openPage) return;
  event.preventDefault();
  openOutside(link.href);
}
