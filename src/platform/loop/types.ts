import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Pose } from '../movement/Pose';

export interface LoopProps {
  /** Both name the same properties. */
  from: Pose;
  to: Pose;
  /** How long the way takes. */
  ms: number;
  /** Swings back and forth; otherwise it starts anew each time. */
  swings?: boolean;
  /** Begins slowly, as what falls does. */
  falls?: boolean;
  /** How far along it begins, from 0 to 1. */
  phase?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
