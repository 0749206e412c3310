import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones can disable scrolling while a finger is down. */
export const useStillPage = (_view: RefObject<View | null>, _isHeld: () => boolean): void => {};
