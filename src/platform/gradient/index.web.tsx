import {
  LinearGradient as LibraryGradient,
  type LinearGradientPoint,
  type LinearGradientProps,
} from 'expo-linear-gradient';
import { View, type ViewStyle } from 'react-native';

const TOP = { x: 0, y: 0 };
const BOTTOM = { x: 0, y: 1 };

/** The direction of a gradient and its range; undefined when they depend on the size of the view. */
function courseOf(start: LinearGradientPoint, end: LinearGradientPoint) {
  if (Array.isArray(start) || Array.isArray(end)) return undefined;
  const isDown = start.x === end.x;
  if (isDown === (start.y === end.y)) return undefined;
  const [from, to] = isDown ? [start.y, end.y] : [start.x, end.x];
  return from < to
    ? { side: isDown ? 'bottom' : 'right', from, to }
    : { side: isDown ? 'top' : 'left', from: 1 - from, to: 1 - to };
}

/**
 * Replaces the library's `LinearGradient` in browsers (see metro.config.js), which measures each one and draws it
 * twice. It is still used for diagonal gradients.
 */
export function LinearGradient(props: LinearGradientProps) {
  const { colors, locations, start, end, dither: _, style, ...others } = props;
  const course = courseOf(start ?? TOP, end ?? BOTTOM);
  if (!course) return <LibraryGradient {...props} />;
  const { side, from, to } = course;
  const stops = colors.map((color, i) => {
    const place = locations?.[i] ?? i / (colors.length - 1);
    return `${String(color)} ${Math.round(100 * (from + (to - from) * place))}%`;
  });
  const ground = { backgroundImage: `linear-gradient(to ${side}, ${stops})` };
  return <View {...others} style={[style, ground as ViewStyle]} />;
}
