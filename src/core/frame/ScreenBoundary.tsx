import { Component, type ReactNode } from "react";
import { failureMessage } from "../rest/failure";
import { loadNewerVersion } from "./newerVersion";
import { PageError } from "./PageError";

/** Safari names only the type of the page that many hosts send in place of a file. */
const isMissingFile = (failure: unknown) =>
  /import|module|fetch|preload|MIME type/i.test(failureMessage(failure));

/** Keeps the frame standing when a screen breaks or its script cannot be loaded. */
export class ScreenBoundary extends Component<{ children: ReactNode }, { failure?: unknown }> {
  state: { failure?: unknown } = {};

  static getDerivedStateFromError(failure: unknown) {
    return { failure };
  }

  componentDidCatch(failure: unknown) {
    // Without a connection the message stays.
    if (isMissingFile(failure)) loadNewerVersion().catch(() => {});
  }

  render() {
    const { failure } = this.state;
    if (!failure) return this.props.children;
    const missing = isMissingFile(failure);
    return (
      <PageError
        message={
          missing
            ? "Não foi possível carregar esta tela. Verifique sua internet e tente novamente."
            : undefined
        }
        onRetry={() => (missing ? window.location.reload() : this.setState({ failure: undefined }))}
      />
    );
  }
}
