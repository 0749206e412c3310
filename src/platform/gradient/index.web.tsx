import {
  LinearGradient as LibraryGradient,
  type LinearGradientPoint,
  type LinearGradientProps,
} from 'expo-linear-gradient';
import { View, type ViewStyle } from 'react-native';

const TOP = { x: 0, y: 0 };
const BOTTOM = { x: 0, y: 1 };

/** In degrees, as styles count them; nothing for one that depends on the size of what it fills. */
function angleBetween(start: LinearGradientPoint, end: LinearGradientPoint): number | undefined {
  if (Array.isArray(start) || Array.isArray(end)) return undefined;
  const [x, y] = [end.x - start.x, end.y - start.y];
  if (x && y) return undefined;
  return y ? 90 + 90 * Math.sign(y) : 180 - 90 * Math.sign(x || 1);
}

/**
 * Stands for the library's `LinearGradient` in browsers (see metro.config.js), which has the page laid out to measure each
 * one, and then draws it again. Those that don't go straight across or down still do.
 */
export function LinearGradient(props: LinearGradientProps) {
  const { colors, locations, start, end, dither: _, style, ...others } = props;
  const angle = angleBetween(start ?? TOP, end ?? BOTTOM);
  if (angle === undefined) return <LibraryGradient {...props} />;
  const stops = colors.map((color, i) =>
    locations?.[i] ? `${String(color)} ${100 * locations[i]}%` : String(color),
  );
  const ground = { backgroundImage: `linear-gradient(${angle}deg, ${stops})` };
  return <View {...others} style={[style, ground as ViewStyle]} />;
}
