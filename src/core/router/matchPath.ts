export interface Match {
  /** The part of the path that matched. */
  url: string;
  params: Record<string, string>;
}

const compiled = new Map<string, RegExp>();

/** "campaign/:id/sale-register/:type?" as an expression that begins behind the enclosing match. */
function compile(pattern: string, exact: boolean): RegExp {
  const key = `${exact}${pattern}`;
  let expression = compiled.get(key);
  if (!expression) {
    const source = pattern
      .split("/")
      .filter(Boolean)
      .map((segment) => {
        const optional = segment.endsWith("?");
        const text = segment
          .replace(/\?$/, "")
          .replace(/[.*+^${}()|[\]\\]/g, "\\$&")
          .replace(/:(\w+)/, "(?<$1>[^/]+)");
        return optional ? `(?:/${text})?` : `/${text}`;
      })
      .join("");
    expression = new RegExp(`^${source}${exact ? "/?$" : "(?=/|$)"}`);
    compiled.set(key, expression);
  }
  return expression;
}

/** Matches the path against a pattern that is relative to the enclosing match. */
export function matchPath(pathname: string, pattern: string, exact = false, parent?: Match): Match | null {
  const base = (parent?.url ?? "").replace(/\/$/, "");
  const found = compile(pattern, exact).exec(pathname.slice(base.length));
  if (!found) return null;
  const own = Object.entries(found.groups ?? {}).filter(([, value]) => value !== undefined);
  return {
    url: base + found[0].replace(/\/$/, ""),
    params: { ...parent?.params, ...Object.fromEntries(own.map(([name, value]) => [name, decode(value)])) },
  };
}

function decode(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
