import { Component, type ReactNode } from 'react';

interface ErrorBoundaryProps {
  /** Drawn in place of children that broke; `retry` draws them anew. */
  fallback: (retry: () => void) => ReactNode;
  /** Runs before the children are drawn anew. */
  onRetry?: () => void;
  children: ReactNode;
}

/** Keeps a fault in one part of the app from blanking all of it. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  retry = () => {
    this.props.onRetry?.();
    this.setState({ hasFailed: false });
  };

  override render() {
    return this.state.hasFailed ? this.props.fallback(this.retry) : this.props.children;
  }
}
