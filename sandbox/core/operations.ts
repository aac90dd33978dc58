import type { Database } from "./database.ts";
import type { Row } from "./filter.ts";
import type { RecordOf } from "./tables.ts";

/** What an operation gets to know about its request. */
export interface Call {
  /** The values of ":id" and its like in the path. */
  params: Record<string, string>;
  query: Record<string, any>;
  body: any;
  /** The logged user; only operations `withoutLogin` may find none. */
  user: RecordOf<"users">;
  realm: RecordOf<"realms">;
  db: Database;
  /** Conditions and query values that a table declares as `parameters`. */
  parameters: Record<string, any>;
  /** An administrator looks at the screens of this user. */
  adminLogin: boolean;
  /** Begins a login and gives its token. */
  login(user: Row, adminLogin?: boolean): string;
  logout(): void;
  request: Request;
}

/** Returns the answer as plain data, or a `Response` of its own; refuses with `fail`. */
export type Operation = ((call: Call) => unknown) & { open?: boolean };

/** By method and path: { "POST campaigns/:id/accept": ({ params, body, user, db }) => ... } */
export type Operations = Record<string, Operation>;

export function withoutLogin(operation: Operation): Operation {
  return Object.assign((call: Call) => operation(call), { open: true });
}

export function mergeOperations(parts: Operations[]): Operations {
  const merged: Operations = {};
  for (const [key, operation] of parts.flatMap((part) => Object.entries(part))) {
    if (merged[key]) throw new Error(`Two files define the operation "${key}".`);
    merged[key] = operation;
  }
  return merged;
}

interface Route {
  segments: string[];
  operation: Operation;
}

/** Finds the operation for a request; a fixed word in its path goes before a ":parameter". */
export function createRouter(operations: Operations) {
  const routes = new Map<string, Route[]>();
  const group = (method: string, segments: string[]) => `${method} ${segments.length} ${segments[0]}`;
  for (const [key, operation] of Object.entries(operations)) {
    const [method, path] = key.split(" ") as [string, string];
    const segments = path.split("/");
    const name = group(method, segments);
    routes.set(name, [...(routes.get(name) ?? []), { segments, operation }]);
  }
  const rank = ({ segments }: Route) => segments.map((segment) => (segment[0] === ":" ? "1" : "0")).join("");
  for (const same of routes.values()) same.sort((a, b) => rank(a).localeCompare(rank(b)));

  return (method: string, path: string[]) => {
    const fits = ({ segments }: Route) => segments.every((part, i) => part[0] === ":" || part === path[i]);
    const route = routes.get(group(method, path))?.find(fits);
    if (!route) return undefined;
    const params = route.segments.flatMap((part, i) => (part[0] === ":" ? [[part.slice(1), path[i]!]] : []));
    return { operation: route.operation, params: Object.fromEntries(params) as Record<string, string> };
  };
}
