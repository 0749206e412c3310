/*
 * Draws the lights behind the two faces, centred and sized as multiples of reach. Lights fades its
 * glows in and out as the scene changes, while Bloom plays two rings once on mounting and then
 * stays invisible.
 */
import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';
import { movementWanted } from '@/platform/movement';
import { lit } from '@/ui/lit';
import { middle } from './along';
import type { SceneName } from './scenes';

/** The light in which they stand: warm while they are together. */
export const Lights = ({ scene, reach }: { scene: SceneName; reach: number }) => (
  <>
    <View style={[middle(reach * 6.4), dusk]} />
    <Glow isOn={scene !== 'parted'} light={warm} size={reach * 4.4} />
    <Glow isOn={scene === 'friends'} light={joy} size={reach * 5} />
  </>
);

/**
 * Starts at its target, so the first scene is lit at once and only later changes fade. When the
 * scene turns to friends the warm glow stays on and joy comes over it.
 */
function Glow({ isOn, light, size }: { isOn: boolean; light: ViewStyle; size: number }) {
  const opacity = useRef(new Animated.Value(isOn ? 1 : 0)).current;
  useEffect(() => {
    // A new timing on the same value replaces the running one, so a quick change of scene fades on
    // from the opacity reached.
    Animated.timing(opacity, {
      toValue: isOn ? 1 : 0,
      duration: 900,
      useNativeDriver: true,
    }).start();
  }, [opacity, isOn]);
  return <Animated.View style={[middle(size), light, { opacity }]} />;
}

/** The moment in which they hear each other for the first time. */
export const Bloom = ({ reach }: { reach: number }) =>
  movementWanted() && [0, 160].map((delay) => <Fading key={delay} reach={reach} delay={delay} />);

/**
 * With a reach of 100 the ring is 300 wide and grows from 60 to 390. It is brightest after a tenth
 * of the way, 130 ms, and being transparent at both ends it shows neither during its delay nor
 * afterwards.
 */
function Fading({ reach, delay }: { reach: number; delay: number }) {
  const way = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const movement = Animated.timing(way, {
      toValue: 1,
      duration: 1_300,
      delay,
      useNativeDriver: true,
    });
    movement.start();
    return () => movement.stop();
  }, [way, delay]);
  return (
    <Animated.View
      style={[
        middle(reach * 3),
        styles.bloom,
        {
          opacity: way.interpolate({ inputRange: [0, 0.1, 1], outputRange: [0, 0.9, 0] }),
          transform: [{ scale: way.interpolate({ inputRange: [0, 1], outputRange: [0.2, 1.3] }) }],
        },
      ]}
    />
  );
}

const dusk = lit('radial-gradient(circle, #8A3FA05C, #6F3A8A33 40%, #3A2A6A00 68%)');
const warm = lit('radial-gradient(circle, #FF9F7066, #F0476C3D 32%, #8A3FA000 66%)');
const joy = lit('radial-gradient(circle, #FFD9B08C, #FF6BA052 34%, #8A3FA000 68%)');

const styles = StyleSheet.create({
  bloom: { borderRadius: 999, borderWidth: 3, borderColor: '#FFE3C7' },
});
