import { Component, type ReactNode, Suspense } from 'react';

interface Props {
  /** What replaces the view for good once it has failed. */
  show?: ReactNode;
  onFailure?: () => void;
  children: ReactNode;
}

/**
 * Suspense and an error boundary for a lazy native view: renders nothing while it loads, and
 * contains its failure.
 */
export class WhenItFails extends Component<Props, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch() {
    this.props.onFailure?.();
  }

  override render() {
    return this.state.failed ? this.props.show : <Suspense fallback={null}>{this.props.children}</Suspense>;
  }
}
