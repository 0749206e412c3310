import type { ViewStyle } from 'react-native';

/** The phones' name for it is still on trial. */
export const lit = (image: string) =>
  ({ experimental_backgroundImage: image, backgroundImage: image }) as ViewStyle;

/** The colours of the two who talk, and of what they have in common. */
export const EMBER = '#FFB98A';
export const ROSE = '#FF6BA0';
export const VIOLET = '#B69CFF';
