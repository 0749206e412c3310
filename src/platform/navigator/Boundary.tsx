import { Component, type ComponentType, type ReactNode } from 'react';
import type { Navigator } from './types';

export interface FailedPartProps {
  /** Of the screen that failed; a page among others has none to leave. */
  navigator?: Navigator;
  /** Draws the part anew. */
  retry: () => void;
}

export interface PendingPartProps {
  /** It is a whole screen under a navigation bar, and has the ground of one at once. */
  isScreen?: boolean;
}

interface StandIns {
  /** In the place of a screen or page whose code is still on its way. */
  Pending: ComponentType<PendingPartProps>;
  /** In the place of what can't be drawn. */
  Failed: ComponentType<FailedPartProps>;
  report: (place: string, error: unknown) => void;
}

let standIns: StandIns = { Pending: () => null, Failed: () => null, report: () => {} };

/** What is seen of screens, pages and layers that can't be drawn yet, or at all. */
export function setStandIns(given: StandIns) {
  standIns = given;
}

export const PendingPart = (props: PendingPartProps) => <standIns.Pending {...props} />;

interface BoundaryProps {
  /** Names the part in the report. */
  place: string;
  navigator?: Navigator;
  /** The rest can do without the part, so nothing stands in its place. */
  isOptional?: boolean;
  /** What the part shows. When that changes, the part is drawn anew. */
  about?: unknown;
  children: ReactNode;
}

/** Keeps a part that can't be drawn from taking everything else with it. */
export class Boundary extends Component<BoundaryProps, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(error: unknown) {
    standIns.report(this.props.place, error);
  }

  componentDidUpdate({ about }: BoundaryProps) {
    if (this.state.hasFailed && about !== this.props.about) this.setState({ hasFailed: false });
  }

  render() {
    const { navigator, isOptional, children } = this.props;
    if (!this.state.hasFailed) return children;
    const retry = () => this.setState({ hasFailed: false });
    return isOptional ? null : <standIns.Failed navigator={navigator} retry={retry} />;
  }
}
