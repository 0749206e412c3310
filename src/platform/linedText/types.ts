import type { TextProps } from 'react-native';

export interface LinedTextProps extends TextProps {
  /**
   * Receives the text of each line, including those that `numberOfLines` hides. Of a long text only the first ones are
   * reported.
   */
  onLines: (lines: readonly string[]) => void;
}
