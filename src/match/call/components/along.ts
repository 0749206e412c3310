import { type Animated, Easing } from 'react-native';

export type Way = Animated.Value;
/** The values at moments of the whole way, from 0 to 1. */
export const along = (way: Way, ...steps: readonly (readonly [moment: number, value: number])[]) =>
  way.interpolate({
    inputRange: steps.map(([moment]) => moment),
    outputRange: steps.map(([, value]) => value),
    extrapolate: 'clamp',
    easing: Easing.inOut(Easing.quad),
  });

/** Puts something of this size in the middle of its scene. */
export const middle = (size: number) =>
  ({
    position: 'absolute',
    top: '50%',
    start: '50%',
    width: size,
    height: size,
    margin: -size / 2,
  }) as const;
