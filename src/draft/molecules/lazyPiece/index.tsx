import { lazyScreen, missingFileAdvice, PageLoading } from "@trevon/core";
import RetryAlert from "draft/molecules/RetryAlert";
import { type ReactNode, useEffect, useState } from "react";

/**
 * A part of a screen, loaded when it is drawn: the only export of a module. If it does not arrive its place
 * says so, and the rest of the screen stays as it is.
 */
const lazyPiece = <Module,>(load: () => Promise<Module>, waiting: ReactNode = <PageLoading />) =>
  lazyScreen(load, undefined, { waiting, Missing });

export default lazyPiece;

function Missing({ onRetry }: { onRetry: () => void }) {
  const [advice, setAdvice] = useState("");
  useEffect(() => void missingFileAdvice().then(setAdvice), []);
  return <RetryAlert message={`Não foi possível carregar esta parte. ${advice}`} onRetry={onRetry} />;
}
