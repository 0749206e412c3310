import { Text } from 'react-native';
import type { CutTextProps } from './types';

const piece = { display: 'inline-block', verticalAlign: 'bottom' };

export const CutText = ({ maxWidth, style, ...props }: CutTextProps) => (
  // A name may run in the other direction than the line.
  <Text
    {...props}
    {...({ dir: 'auto' } as object)}
    numberOfLines={1}
    style={[style, piece as object, { maxWidth }]}
  />
);
