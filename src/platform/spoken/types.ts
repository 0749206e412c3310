import type { TextProps, ViewProps } from 'react-native';

interface Urgency {
  /** For failures: read before anything else. */
  isUrgent?: boolean;
}

export interface StatusProps extends ViewProps, Urgency {
  /** The text to read. */
  words: string | readonly (string | undefined)[] | undefined;
}

export interface StatusTextProps extends Omit<TextProps, 'children'>, Urgency {
  children?: string;
}
