import type { View } from 'react-native';

/** In a browser a mounted view is an element of the page. */
export const elementOf = (view: View | null) => view as unknown as HTMLElement;
