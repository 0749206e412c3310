import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';

/** Where something comes from before it rests in its place. */
export interface Pose {
  opacity?: number;
  translateX?: number;
  translateY?: number;
  scale?: number;
}

export interface Entrance {
  animate: Pose;
  /** Milliseconds; a whole second unless told otherwise. */
  duration?: number;
  delay?: number;
}

interface EnteringProps {
  entrance: Entrance;
  /** Starts fast and settles, as short movements do. Long ones keep their speed. */
  settles?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Draws its content on the way to its place. */
export function Entering({ entrance, settles = false, style, children }: EnteringProps) {
  const { animate, duration, delay } = entrance;
  const way = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const movement = Animated.timing(way, {
      toValue: 1,
      duration: duration || 1000,
      delay,
      easing: settles ? Easing.out(Easing.cubic) : Easing.linear,
      useNativeDriver: true,
    });
    movement.start();
    return () => movement.stop();
  }, [way, duration, delay, settles]);

  const from = (start: number, end: number) =>
    way.interpolate({ inputRange: [0, 1], outputRange: [start, end] });
  return (
    <Animated.View
      style={[
        style,
        {
          opacity: from(animate.opacity ?? 1, 1),
          transform: [
            { translateX: from(animate.translateX ?? 0, 0) },
            { translateY: from(animate.translateY ?? 0, 0) },
            { scale: from(animate.scale ?? 1, 1) },
          ],
        },
      ]}
    >
      {children}
    </Animated.View>
  );
}

const { calm } = getTheme().motion;
/** A dialog grows into its place; a sheet comes up from the lower edge. */
export const growing: Entrance = { animate: { scale: 0.94, opacity: 0 }, duration: calm };
export const rising: Entrance = { animate: { translateY: 80, opacity: 0 }, duration: calm };
/** A sign of waiting, which nobody sees who waits no longer than usual. */
export const late: Entrance = { animate: { opacity: 0 }, duration: calm, delay: 500 };
