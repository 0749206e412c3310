import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Pose } from '../movement/Pose';

export interface GlideProps {
  /** Where it belongs. When that changes, it goes there from wherever it is. */
  to: Pose;
  /** Where it comes from at first; otherwise it is in its place at once. */
  from?: Pose;
  ms: number;
  delay?: number;
  curve?: Curve;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The speed on the way, as the two middle points of a Bézier curve. */
type Curve = readonly [number, number, number, number];

export const steady: Curve = [0, 0, 1, 1];
/** Starts fast and settles, as short movements do. */
export const settling: Curve = [0.2, 0.8, 0.2, 1];
/** Goes a little too far, and comes back. */
export const lively: Curve = [0.3, 1.35, 0.5, 1];
