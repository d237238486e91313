import { Component, type ReactNode } from 'react';
import { renewPage } from '#/platform/outside/renewPage';
import { LoadFailure } from '#/ui/LoadFailure';

/** A screen that can't be loaded or drawn says so and offers to try again; the rest of the app goes on. */
export class ScreenBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  private retry = async () => {
    await renewPage();
    this.setState({ hasFailed: false });
  };

  render() {
    if (!this.state.hasFailed) return this.props.children;
    return <LoadFailure mayBeOffline onRetry={this.retry} />;
  }
}
