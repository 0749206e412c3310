import type { ViewStyle } from 'react-native';
import { lit } from './lit';

/** The app's evening light, each for a square: the one that a room stands in, and the one around whoever is looked at. */
export const dusk: ViewStyle = {
  ...lit('radial-gradient(circle, #F0476C3D, #8A3FA01F 38%, #8A3FA000 68%)'),
  // It falls over the buttons around, too.
  pointerEvents: 'none',
};
export const evening = lit(
  'radial-gradient(ellipse 75% 75% at 50% 0%, #F0476C2E, #F0476C00), linear-gradient(#8A3FA040, #8A3FA01A 45%, #8A3FA000)',
);
export const ember = lit('radial-gradient(circle, #FF9F7066, #F0476C33 30%, #8A3FA000 66%)');
