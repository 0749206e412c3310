import type { StyleProp, ViewStyle } from 'react-native';

export interface WebPageProps {
  /** Only `http:` and `https:`. */
  url: string;
  /** What a screen reader says. */
  title: string;
  onLoaded: () => void;
  /** A text that the page itself sends, and the origin on which that page stands. */
  onMessage?: (text: string, origin: string) => void;
  /** A link that is no web page; it is not followed. */
  onOtherLink: (url: string) => void;
  style?: StyleProp<ViewStyle>;
}

export const isWebAddress = (url: string) => /^https?:\/\//i.test(url);
