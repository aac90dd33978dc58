import { Typography } from "@mui/material";
import { detailsOf, useLoad } from "@trevon/core";
import { Loaded } from "draft";
import type { ReactNode } from "react";

export const UnknownLink = () => (
  <Typography role="alert" align="center" sx={{ maxWidth: 420, py: 4 }}>
    Este link não é válido. Confira o endereço que você recebeu por SMS ou entre em contato com o vendedor.
  </Typography>
);

interface Props<T> {
  /** Gives nothing where the link cannot be read. */
  request: () => Promise<T> | undefined;
  children: (answer: T) => ReactNode;
}

/** Shows what a link stands for. One that the backend does not know is not worth another try. */
export function FromLink<T>({ request, children }: Props<T>) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a link stands for one thing as long as it is open
  const load = useLoad(() => request()?.catch(unlessUnknown), []);
  return <Loaded load={load}>{(answer) => (answer ? children(answer) : <UnknownLink />)}</Loaded>;
}

function unlessUnknown(failure: unknown) {
  if ([400, 404, 422].includes(detailsOf(failure).statusCode)) return undefined;
  throw failure;
}
