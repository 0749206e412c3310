import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/**
 * Returns whether the member has scrolled the view sideways. Browsers also do so by themselves: to search results, to
 * the focused element, or while text is being selected.
 */
export type UseOwnScroll = (view: RefObject<ScrollView | null>) => () => boolean;
