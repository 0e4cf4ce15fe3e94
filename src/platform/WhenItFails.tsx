import { Component, type ReactNode, Suspense } from 'react';

interface Props {
  /** What replaces the view for good once it has failed. */
  show?: ReactNode;
  onFailure?: () => void;
  children: ReactNode;
}

/** Holds a lazy native view. It draws nothing while the view loads, and keeps the view's failure from the screen. */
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
