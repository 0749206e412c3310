import type { RefObject } from 'react';
import type { View } from 'react-native';

/** On phones `aria-modal` does this by itself. */
export const useHeldFocus = (_view: RefObject<View | null>): void => {};

/** On phones no keys are lost with what has had them. */
export const useKeysGivenBack = (_view: RefObject<View | null>): void => {};

/** For a bar with a field and its buttons: `onLeft` runs when the keyboard has closed. */
export const keyboardIn = (onLeft: () => void): object => ({ onBlur: onLeft });
