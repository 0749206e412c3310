import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/**
 * Answers whether the member has scrolled the view sideways. A browser also does so by itself, to words that it has
 * found, to what has the focus, or while words are marked.
 */
export type UseOwnScroll = (view: RefObject<ScrollView | null>) => () => boolean;
