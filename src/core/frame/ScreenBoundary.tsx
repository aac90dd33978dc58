import { Component, type ReactNode } from "react";
import { failureMessage } from "../rest/failure";
import { PageError } from "./PageError";

/** Keeps the frame standing when a screen breaks or its script cannot be loaded. */
export class ScreenBoundary extends Component<{ children: ReactNode }, { failure?: unknown }> {
  state: { failure?: unknown } = {};

  static getDerivedStateFromError(failure: unknown) {
    return { failure };
  }

  render() {
    const { failure } = this.state;
    if (!failure) return this.props.children;
    // After a new version was published, the screens of the old one can no longer be loaded.
    const missing = /import|module|fetch/i.test(failureMessage(failure));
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
