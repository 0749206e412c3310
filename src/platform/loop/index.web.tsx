import { View, type ViewStyle } from 'react-native';
import type { LoopProps } from './types';

const movementWanted = () => !matchMedia('(prefers-reduced-motion: reduce)').matches;

/** The browser moves it by itself; for members who want no movement it stands still. */
export function Loop({ from, to, ms, swings = false, phase = 0, style, children }: LoopProps) {
  const animation = {
    animationKeyframes: { from: pose(from), to: pose(to) },
    animationDuration: `${ms}ms`,
    animationDelay: `${-phase * ms * (swings ? 2 : 1)}ms`,
    animationIterationCount: 'infinite',
    animationDirection: swings ? 'alternate' : 'normal',
    animationTimingFunction: swings ? 'ease-in-out' : 'linear',
  } as ViewStyle;
  return <View style={[style, movementWanted() ? animation : pose(from)]}>{children}</View>;
}

const pose = ({ opacity, ...moves }: LoopProps['from']) => ({
  opacity,
  transform: Object.entries(moves).map(([name, value]) => ({ [name]: value })) as never,
});
