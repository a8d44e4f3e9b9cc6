import { Component, type ReactNode } from "react";

interface ErrorBoundaryProps {
  /** Stands in the place of what failed. */
  fallback: ReactNode;
  children: ReactNode;
}

/** Keeps a failure of one view from taking the rest of the screen with it. React reports the error to the root. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override render() {
    return this.state.hasFailed ? this.props.fallback : this.props.children;
  }
}
