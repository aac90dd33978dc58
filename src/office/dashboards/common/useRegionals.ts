import { useLoad } from "@trevon/core";
import { useState } from "react";

/** The regionals of a window and the choice among them. Every new list begins with all of them chosen. */
export function useRegionals(request: () => Promise<string[]>, inputs: readonly unknown[]) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names what the request depends on
  const { answer, outdated, busy, errorMessage, reload } = useLoad(request, inputs);
  const [choice, setChoice] = useState<{ among: string[]; names: string[] }>();
  const allRegional = answer ?? [];
  return {
    allRegional,
    regional: choice && choice.among === answer ? choice.names : allRegional,
    choose: (names: string[]) => setChoice({ among: allRegional, names }),
    initialized: Boolean(answer) && !outdated && !busy && !errorMessage,
    fetchingRegional: busy,
    errorMessage,
    reload,
  };
}

export type Regionals = ReturnType<typeof useRegionals>;
