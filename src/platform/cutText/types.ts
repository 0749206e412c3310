import type { TextProps, TextStyle } from 'react-native';

export interface CutTextProps extends Omit<TextProps, 'children' | 'style'> {
  children: string;
  maxWidth: number;
  /** With the size of the letters. */
  style: TextStyle & { fontSize: number };
}
