import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Pose } from '../movement/Pose';

export interface LoopProps {
  /** Both must have the same properties. */
  from: Pose;
  to: Pose;
  /** The time for one way. */
  ms: number;
  /** Swings back and forth; otherwise it restarts each time. */
  swings?: boolean;
  /** Starts slowly, like a falling object. */
  falls?: boolean;
  /** The initial share of the way, from 0 to 1. */
  phase?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
