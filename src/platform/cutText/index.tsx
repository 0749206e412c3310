import { Text } from 'react-native';
import { cutTo } from './cutTo';
import type { CutTextProps } from './types';

/** A part of a text that stays on one line. Phones can't cut off a part alone, so its width is estimated. */
export const CutText = ({ children, maxWidth, style, ...props }: CutTextProps) => (
  <Text {...props} style={style}>
    {cutTo(children, maxWidth / style.fontSize)}
  </Text>
);
