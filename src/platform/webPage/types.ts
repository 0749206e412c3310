import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** The page that the member has reached by links. */
export interface PagePlace {
  /** Absent where the browser hides it. */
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
  /** Calls a function of the page by its name, if it exists. */
  call(name: string): void;
}

export interface WebPageProps {
  /** Only `http:` and `https:`. */
  url: string;
  /** The name for screen readers. */
  title: string;
  onLoaded: () => void;
  /** The page could not be loaded. */
  onFailed?: () => void;
  /** A text from the page, and the page's origin. */
  onMessage?: (text: string, origin: string) => void;
  /** A link that is no web address; it is not opened. */
  onOtherLink: (url: string) => void;
  controls?: Ref<PageControls>;
  onPlaceChange?: (place: PagePlace) => void;
  /** Asked before another page opens; only on phones. */
  mayOpen?: (url: string) => boolean;
  /** Runs before the page's own scripts; only on phones, since browsers block access to other pages. */
  script?: string;
  style?: StyleProp<ViewStyle>;
}

export const isWebAddress = (url: string) => /^https?:\/\//i.test(url);
