import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Pose } from '../movement/Pose';

export interface CourseProps {
  /** The pose at each moment, from 0 to 1. */
  at: (moment: number) => Pose;
  ms: number;
  /** The moment that is shown to members who want no movement. */
  still: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const STEPS = 60;

/** Moments so close that the way between them is nearly straight. */
export const moments = Array.from({ length: STEPS + 1 }, (_, step) => step / STEPS);
