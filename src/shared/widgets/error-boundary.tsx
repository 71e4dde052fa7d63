import { Component, type ErrorInfo, type ReactNode } from 'react';
import { Logger } from '@/base/logger';

interface ErrorBoundaryProps {
  /** The name of the contents in the log. */
  name: string;
  /** The data that the contents show. If it changes after a failure, they render again. */
  subject?: unknown;
  /** Renders a replacement after a failure. By default nothing is shown. */
  renderFailure?: (drawAgain: () => void) => ReactNode;
  /** `wasDrawn` tells whether the contents have been in view with the current `subject`. */
  onFailure?: (wasDrawn: boolean) => void;
  children: ReactNode;
}

/** Catches render errors of its children and logs them, so that the rest of the page stays usable. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  static getDerivedStateFromError = () => ({ hasFailed: true });

  override state = { hasFailed: false };

  private wasDrawn = false;

  override componentDidMount(): void {
    this.wasDrawn = !this.state.hasFailed;
  }

  override componentDidUpdate({ subject }: ErrorBoundaryProps): void {
    if (subject === this.props.subject) return;
    this.wasDrawn = !this.state.hasFailed;
    if (this.state.hasFailed) this.drawAgain();
  }

  // React calls this after `componentDidMount` and `componentDidUpdate`, so `wasDrawn` is up to date.
  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo): void {
    Logger.error(error, `${this.props.name} can't be drawn:${componentStack}`);
    this.props.onFailure?.(this.wasDrawn);
  }

  private readonly drawAgain = (): void => this.setState({ hasFailed: false });

  override render(): ReactNode {
    return this.state.hasFailed ? this.props.renderFailure?.(this.drawAgain) : this.props.children;
  }
}
