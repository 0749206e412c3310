import { mark } from '../tools/pictures/mark';
import { glow, gradient, square } from '../tools/pictures/picture';
import { box, disc } from '../tools/pictures/shapes';

const ground =
  box(1024, 1024, 0, gradient(['#2B2540', '#15131D'])) +
  disc(620, glow('#F0476C3D', '#6F47E21F', '#6F47E200'));

/** The mark as phones and browsers show it; phones cut their own outline. */
export const appIcons = {
  icon: square(1024, ground, mark(590)),
  /** Android moves these two against each other and may cut away the outer third. */
  adaptiveForeground: square(1024, mark(430)),
  adaptiveBackground: square(1024, ground),
  /** Android colours these two itself. */
  monochrome: square(1024, mark(430, 'white', 'white')),
  notification: square(96, mark(80, 'white', 'white')),
  splash: square(512, mark(440)),
  favicon: square(64, mark(62)),
};
