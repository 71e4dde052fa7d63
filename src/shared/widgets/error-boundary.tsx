import { Component, type ErrorInfo, type ReactNode } from 'react';
import { Logger } from '@/base/logger';

interface ErrorBoundaryProps {
  /** What the log calls it. */
  name: string;
  /** What the contents are about: they are drawn again when it changes. */
  subject?: unknown;
  /** Stands in for what has failed; without it there is nothing. */
  renderFailure?: (drawAgain: () => void) => ReactNode;
  /** `wasDrawn`: of this subject something had been in view before. */
  onFailure?: (wasDrawn: boolean) => void;
  children: ReactNode;
}

/** What can't be drawn is logged, and costs the user no more than itself. */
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

  // Runs after the two above.
  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo): void {
    Logger.error(error, `${this.props.name} can't be drawn:${componentStack}`);
    this.props.onFailure?.(this.wasDrawn);
  }

  private readonly drawAgain = (): void => this.setState({ hasFailed: false });

  override render(): ReactNode {
    return this.state.hasFailed ? this.props.renderFailure?.(this.drawAgain) : this.props.children;
  }
}
