import { Text } from 'react-native';
import type { LinedTextProps } from './types';

/** A text that tells where its lines end. */
export const LinedText = ({ onLines, ...props }: LinedTextProps) => (
  <Text
    {...props}
    onTextLayout={({ nativeEvent }) => onLines(nativeEvent.lines.map(({ text }) => text))}
  />
);
