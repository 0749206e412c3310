/*
 * Checks that straight gradients become a single CSS background, with their stops as percentages
 * of the view.
 */
import type { LinearGradientProps } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { LinearGradient } from './index.web';

it.each<[Partial<LinearGradientProps>, string]>([
  [{}, 'to bottom, red 0%,blue 100%'],
  [{ start: { x: 0.55, y: 0 }, end: { x: 1, y: 0 } }, 'to right, red 55%,blue 100%'],
  [{ start: { x: 1, y: 0.5 }, end: { x: 0.2, y: 0.5 } }, 'to left, red 0%,blue 80%'],
  [{ end: { x: 0, y: 1.5 }, locations: [0.2, 0.6] }, 'to bottom, red 30%,blue 90%'],
])('begins and ends where it does on phones: %j', (course, drawn) => {
  const { props } = LinearGradient({ colors: ['red', 'blue'], ...course });
  expect(StyleSheet.flatten(props.style)).toEqual({
    backgroundImage: `linear-gradient(${drawn})`,
  });
});
