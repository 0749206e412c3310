import type { ViewStyle } from 'react-native';
import { gradientGround } from './gradientGround';

/** The app's evening light, for square views: in a room, and around the member in focus. */
export const dusk: ViewStyle = {
  ...gradientGround('radial-gradient(circle, #F0476C3D, #8A3FA01F 38%, #8A3FA000 68%)'),
  // It also covers the buttons around.
  pointerEvents: 'none',
};
export const evening = gradientGround(
  'radial-gradient(ellipse 75% 75% at 50% 0%, #F0476C2E, #F0476C00), linear-gradient(#8A3FA040, #8A3FA01A 45%, #8A3FA000)',
);
export const ember = gradientGround(
  'radial-gradient(circle, #FF9F7066, #F0476C33 30%, #8A3FA000 66%)',
);
