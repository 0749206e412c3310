import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Where the member has got to by the page's links. */
export interface PagePlace {
  /** Nothing where a browser keeps it to itself. */
  url?: string;
  title?: string;
  isLoading: boolean;
  canGoBack: boolean;
  canGoForward: boolean;
}

export interface PageControls {
  goBack(): void;
  goForward(): void;
  reload(): void;
  /** Runs a function that the page offers under this name; a page without one does nothing. */
  call(name: string): void;
}

export interface WebPageProps {
  /** Only `http:` and `https:`. */
  url: string;
  /** What a screen reader says. */
  title: string;
  onLoaded: () => void;
  /** The page could not be had. */
  onFailed?: () => void;
  /** A text that the page itself sends, and the origin on which that page stands. */
  onMessage?: (text: string, origin: string) => void;
  /** A link that is no web page; it is not followed. */
  onOtherLink: (url: string) => void;
  controls?: Ref<PageControls>;
  onPlaceChange?: (place: PagePlace) => void;
  /** Asked before the page opens another one, on phones only. */
  mayOpen?: (url: string) => boolean;
  /** Runs in the page before its own scripts, on phones only: a browser lets nobody into another page. */
  script?: string;
  style?: StyleProp<ViewStyle>;
}

export const isWebAddress = (url: string) => /^https?:\/\//i.test(url);
