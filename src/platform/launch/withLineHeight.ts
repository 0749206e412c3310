import type { TextProps } from 'react-native';

const SMALLEST = 10;
const ROOM = 8;

/** Android sets lines closer than an iPhone: texts without a line height get more room. */
export function withLineHeight(style: TextProps['style']): TextProps['style'] {
  const { fontSize = 0, lineHeight = undefined } =
    style && typeof style === 'object' && 'fontSize' in style ? style : {};
  return fontSize > SMALLEST && lineHeight === undefined
    ? [{ lineHeight: fontSize + ROOM }, style]
    : style;
}
