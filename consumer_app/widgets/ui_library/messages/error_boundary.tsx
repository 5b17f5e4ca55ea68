import { Component } from 'react';
import type { ReactNode } from 'react';
import { reportError } from '../../../shared/error_reporter';

interface ErrorBoundaryProps {
  children: ReactNode;
  /** Stands in for the children once they have failed. `retry` builds them anew. */
  fallback: (retry: () => void) => ReactNode;
}

/** Keeps an error while rendering to the views in which it happened. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  static getDerivedStateFromError = () => ({ hasFailed: true });

  override state = { hasFailed: false };

  private readonly retry = () => this.setState({ hasFailed: false });

  override componentDidCatch(error: unknown): void {
    reportError(error);
  }

  override render(): ReactNode {
    return this.state.hasFailed ? this.props.fallback(this.retry) : this.props.children;
  }
}
