import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Pose } from '../movement/Pose';

export interface CourseProps {
  /** How it stands at each moment of the whole, from 0 to 1. */
  at: (moment: number) => Pose;
  ms: number;
  /** The moment at which it stands for members who want no movement. */
  still: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const STEPS = 60;

/** From one of them to the next the way is as good as straight. */
export const moments = Array.from({ length: STEPS + 1 }, (_, step) => step / STEPS);
