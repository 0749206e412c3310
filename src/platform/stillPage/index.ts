import type { RefObject } from 'react';
import type { View } from 'react-native';

/** A phone's lists rest as soon as they are told to. */
export const useStillPage = (_view: RefObject<View | null>, _isHeld: () => boolean): void => {};
