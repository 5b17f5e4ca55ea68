import { Component } from 'react';
import type { ReactNode } from 'react';
import { reportError } from '../../../shared/error_reporter';

interface ErrorBoundaryProps {
  children: ReactNode;
  /** Replaces the children after an error. `retry` renders them again. */
  fallback: (retry: () => void) => ReactNode;
}

/** Catches errors that its children throw while rendering, so that the rest of the app stays usable. */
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
