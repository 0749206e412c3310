import type { TextProps, ViewProps } from 'react-native';

interface Urgency {
  /** Something has failed: it is said before anything else. */
  isUrgent?: boolean;
}

export interface StatusProps extends ViewProps, Urgency {
  /** What is said of it. */
  words: string | readonly (string | undefined)[] | undefined;
}

export interface StatusTextProps extends Omit<TextProps, 'children'>, Urgency {
  children?: string;
}
