import { Component, type ComponentType, type ReactNode } from 'react';
import type { Navigator } from './types';

export interface FailedPartProps {
  /** Of the failed screen; absent for a page within a screen. */
  navigator?: Navigator;
  /** Draws the part again. */
  retry: () => void;
}

export interface PendingPartProps {
  /** A whole screen under a navigation bar, with its background from the start. */
  isScreen?: boolean;
}

interface StandIns {
  /** Shown while the code of a screen or page loads. */
  Pending: ComponentType<PendingPartProps>;
  /** Shown in place of a part that failed. */
  Failed: ComponentType<FailedPartProps>;
  report: (place: string, error: unknown) => void;
}

let standIns: StandIns = { Pending: () => null, Failed: () => null, report: () => {} };

/** Sets the components for parts that are loading or have failed. */
export function setStandIns(given: StandIns) {
  standIns = given;
}

export const PendingPart = (props: PendingPartProps) => <standIns.Pending {...props} />;

interface BoundaryProps {
  /** The part's name in reports. */
  place: string;
  navigator?: Navigator;
  /** Shows nothing in its place after a failure. */
  isOptional?: boolean;
  /** The content of the part. A change draws a failed part again. */
  about?: unknown;
  children: ReactNode;
}

/** Keeps a failed part from breaking everything else. */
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
