/*
 * Animates a view with one native-driven value for each key of `rest`. The values are created once
 * and outlive renders, so a new target continues from wherever they stand. Keys missing in a pose
 * take their resting value.
 */
import { useEffect, useRef } from 'react';
import { Animated, Easing } from 'react-native';
import { movementWanted } from '../movement';
import { type Pose, rest } from '../movement/Pose';
import { type GlideProps, settling } from './types';

const names = Object.keys(rest) as (keyof Pose)[];

/** Moves between poses without the app's own thread. */
export function Glide({ to, from, ms, delay, curve = settling, style, children }: GlideProps) {
  // Without `from`, or when movement is unwanted, the view begins at its target.
  const start = { ...rest, ...((movementWanted() && from) || to) };
  const place = useRef(
    Object.fromEntries(names.map((name) => [name, new Animated.Value(start[name])])) as Record<
      keyof Pose,
      Animated.Value
    >,
  ).current;
  // As text the aim compares by its numbers, so an equal pose in a new object doesn't restart the
  // movement.
  const aim = names.map((name) => to[name] ?? rest[name]).join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another aim is a reason to go
  useEffect(() => {
    const movement = Animated.parallel(
      names.map((name) =>
        Animated.timing(place[name], {
          toValue: to[name] ?? rest[name],
          duration: movementWanted() ? ms : 0,
          delay,
          easing: Easing.bezier(...curve),
          useNativeDriver: true,
        }),
      ),
    );
    movement.start();
    return () => movement.stop();
  }, [aim]);

  const { opacity, rotate, ...moves } = place;
  // Moving comes before turning and scaling, which would otherwise change its direction and
  // distance.
  const transform = [
    { translateX: moves.translateX },
    { translateY: moves.translateY },
    { rotate: rotate.interpolate({ inputRange: [0, 360], outputRange: ['0deg', '360deg'] }) },
    { scale: moves.scale },
    { scaleY: moves.scaleY },
  ];
  return <Animated.View style={[style, { opacity, transform }]}>{children}</Animated.View>;
}
