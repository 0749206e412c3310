/*
 * Lets the native scroll view hold its place by a property, so view and content go unused.
 */
import type { ScrollViewProps } from 'react-native';
import type { HoldPlace } from './types';

const held: ScrollViewProps = { maintainVisibleContentPosition: { minIndexForVisible: 0 } };

export const useHeldPlace: HoldPlace = (_view, _content, isHeld) => (isHeld ? held : {});
