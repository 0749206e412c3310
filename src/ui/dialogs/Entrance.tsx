import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Glide } from '@/platform/glide';
import { settling, steady } from '@/platform/glide/types';
import { type Pose, rest } from '@/platform/movement/Pose';

export interface Entrance {
  /** The initial pose. */
  animate: Pose;
  /** In milliseconds; the default is a second. */
  duration?: number;
  delay?: number;
}

interface EnteringProps {
  entrance: Entrance;
  /** Starts fast and slows down, for short movements. Long ones keep their speed. */
  settles?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Moves its content to its place. */
export const Entering = ({ entrance, settles = false, style, children }: EnteringProps) => (
  <Glide
    from={entrance.animate}
    to={rest}
    ms={entrance.duration || 1000}
    delay={entrance.delay}
    curve={settles ? settling : steady}
    style={style}
  >
    {children}
  </Glide>
);

const { calm } = getTheme().motion;
/** Dialogs grow; sheets rise from the lower edge. */
export const growing: Entrance = { animate: { scale: 0.94, opacity: 0 }, duration: calm };
export const rising: Entrance = { animate: { translateY: 80, opacity: 0 }, duration: calm };
/** For spinners: visible only if loading takes longer than usual. */
export const late: Entrance = { animate: { opacity: 0 }, duration: calm, delay: 300 };
