/*
 * Wraps the platform's pressable in an animated scale, which runs to 0.97 on pressing in and back
 * to 1 on release.
 */
import { useRef } from 'react';
import { Animated, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { movementWanted } from '@/platform/movement';
import { Pressable } from '@/platform/pressable';

/**
 * Made once, outside any render: a new component type on each render would remount the button's
 * content.
 */
const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

interface TappableProps extends Omit<PressableProps, 'style'> {
  style?: StyleProp<ViewStyle>;
}

/** A button of any design, which shrinks a little while it is pressed. */
export function Tappable({ style, disabled, ...props }: TappableProps) {
  const scale = useRef(new Animated.Value(1)).current;
  // Returns a handler, so the wish for movement is read at each press; without it the duration is
  // 0 and the scale jumps.
  const scaleTo = (toValue: number) => () =>
    Animated.timing(scale, {
      toValue,
      duration: movementWanted() ? getTheme().motion.quick : 0,
      useNativeDriver: true,
    }).start();
  return (
    <AnimatedPressable
      role="button"
      disabled={disabled}
      {...props}
      onPressIn={scaleTo(0.97)}
      onPressOut={scaleTo(1)}
      style={[style, { transform: [{ scale }] }]}
    />
  );
}
