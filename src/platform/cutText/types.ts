import type { TextProps, TextStyle } from 'react-native';

export interface CutTextProps extends Omit<TextProps, 'children' | 'style'> {
  children: string;
  maxWidth: number;
  /** Must contain the font size. */
  style: TextStyle & { fontSize: number };
}
