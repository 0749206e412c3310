import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Pose } from '../movement/Pose';

export interface GlideProps {
  /** The pose. When it changes, the view moves there from its current one. */
  to: Pose;
  /** The initial pose; without it the view starts in its place. */
  from?: Pose;
  ms: number;
  delay?: number;
  curve?: Curve;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The speed of the movement, as the two middle points of a Bézier curve. */
type Curve = readonly [number, number, number, number];

export const steady: Curve = [0, 0, 1, 1];
/** Starts fast and settles, as short movements do. */
export const settling: Curve = [0.2, 0.8, 0.2, 1];
/** Overshoots a little, and returns. */
export const lively: Curve = [0.3, 1.35, 0.5, 1];
