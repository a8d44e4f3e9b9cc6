import { Component, type ReactNode } from "react";

interface ErrorBoundaryProps {
  /** Stands in the place of what failed. */
  fallback: ReactNode;
  children: ReactNode;
}

/**
 * Keeps a failure of one view from taking the rest of the screen with it, until there is something else to show in its
 * place. React reports the error to the root.
 */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidUpdate({ children }: ErrorBoundaryProps, { hasFailed }: { hasFailed: boolean }) {
    if (hasFailed && children !== this.props.children) this.setState({ hasFailed: false });
  }

  override render() {
    return this.state.hasFailed ? this.props.fallback : this.props.children;
  }
}
