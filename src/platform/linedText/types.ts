import type { TextProps } from 'react-native';

export interface LinedTextProps extends TextProps {
  /**
   * Receives the lines into which the text falls, with all their signs, also those that `numberOfLines` leaves out; of a
   * long text the first ones do.
   */
  onLines: (lines: readonly string[]) => void;
}
