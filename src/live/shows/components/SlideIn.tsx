import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Glide } from '@/platform/glide';
import { isRightToLeft } from '@/platform/lang';
import { rest } from '@/platform/movement/Pose';

interface SlideInProps {
  isLeaving?: boolean;
  delay?: number;
  /** From the line's end instead of its start. */
  fromEnd?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export const SLIDE_MS = getTheme().motion.calm;

/** Slides in from the screen's edge, and out again. */
export function SlideIn({
  isLeaving = false,
  fromEnd = false,
  delay,
  style,
  children,
}: SlideInProps) {
  const outside = { translateX: isRightToLeft() === fromEnd ? -ww : ww };
  return (
    <Glide from={outside} to={isLeaving ? outside : rest} ms={SLIDE_MS} delay={delay} style={style}>
      {children}
    </Glide>
  );
}
