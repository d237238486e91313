import { Component, type ReactNode } from 'react';

interface Props {
  /** What is drawn. Another record, or the same one loaded anew, is tried again. */
  of?: unknown;
  /** Stands in place of what couldn't be drawn: nothing, unless said. */
  instead?: (retry: () => void) => ReactNode;
  onFail?: () => void;
  children: ReactNode;
}

interface State {
  of: unknown;
  hasFailed: boolean;
}

/** What can't be drawn takes nothing along that stands around it. */
export class Boundary extends Component<Props, State> {
  state: State = { of: this.props.of, hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  static getDerivedStateFromProps = ({ of }: Props, state: State) =>
    of === state.of ? null : { of, hasFailed: false };

  componentDidCatch() {
    this.props.onFail?.();
  }

  private retry = () => this.setState({ hasFailed: false });

  render() {
    return this.state.hasFailed ? this.props.instead?.(this.retry) : this.props.children;
  }
}
