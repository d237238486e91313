import { Component, type ReactNode } from 'react';
import { LoadFailure } from '#/ui/LoadFailure';

/** A screen that can't be loaded or drawn says so and offers to try again; the rest of the app goes on. */
export class ScreenBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  render() {
    if (!this.state.hasFailed) return this.props.children;
    return <LoadFailure mayBeOffline onRetry={() => this.setState({ hasFailed: false })} />;
  }
}
