import { createElement, Fragment, type ReactNode } from "react";

const words = (text: string) => new Set(text.split(" "));

const KEPT = words(
  "a abbr b big blockquote br caption center code col colgroup dd del div dl dt em font h1 h2 h3 h4 h5 h6 hr i ins li ol p pre s small span strike strong sub sup table tbody td tfoot th thead tr u ul",
);
/** Elements whose content is no text for readers; of all others the content stays. */
const DROPPED = words(
  "audio canvas embed head iframe math noembed noframes noscript object script select style svg template textarea title video",
);
const STYLES = [
  "backgroundColor",
  "color",
  "fontSize",
  "fontStyle",
  "fontWeight",
  "textAlign",
  "textDecoration",
] as const;
const LINKS = /^(https?|mailto|tel):/;

/**
 * Draws the formatting, line breaks and links of an HTML text. The text itself never becomes markup of our
 * page: each element is built anew from what is allowed here.
 */
export function readMarkup(html: string): ReactNode {
  try {
    const { body } = new DOMParser().parseFromString(html, "text/html");
    return createElement(Fragment, null, ...contentOf(body));
  } catch {
    // The fields of a form can take the names of its properties, so that it cannot be walked.
    return html.replace(/<[^>]*>/g, " ");
  }
}

const contentOf = (element: Element): ReactNode[] => [...element.childNodes].flatMap(draw);

function draw(node: Node): ReactNode | ReactNode[] {
  if (node.nodeType === Node.TEXT_NODE) {
    const isTableGap = /^(TABLE|TBODY|THEAD|TFOOT|TR|COLGROUP)$/.test(node.parentNode!.nodeName);
    return isTableGap ? [] : node.textContent;
  }
  if (!(node instanceof HTMLElement)) return [];
  const name = node.localName;
  if (DROPPED.has(name)) return [];
  const content = contentOf(node);
  return KEPT.has(name) ? createElement(name, propsOf(node), ...content) : content;
}

function propsOf(element: HTMLElement) {
  const style: Record<string, string> = {};
  const colour = element.getAttribute("color");
  const align = element.getAttribute("align");
  if (colour) style.color = colour;
  if (align) style.textAlign = align;
  for (const key of STYLES) if (element.style[key]) style[key] = element.style[key];
  if (style.fontSize) style.fontSize = bounded(style.fontSize);
  return {
    style,
    ...(element instanceof HTMLAnchorElement && linkProps(element)),
    ...(element instanceof HTMLTableCellElement && { colSpan: element.colSpan, rowSpan: element.rowSpan }),
  };
}

/** Sizes by name, such as "x-large", have their own bounds; "larger" grows with every nesting. */
export function bounded(size: string): string {
  if (size === "larger") return bounded("1.2em");
  return /\d/.test(size) ? `min(${size}, 40px)` : size;
}

/** Links open outside and get no access to our window. */
const linkProps = ({ href }: HTMLAnchorElement) =>
  LINKS.test(href) && { href, target: "_blank", rel: "noopener noreferrer" };
