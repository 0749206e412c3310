import type { ViewStyle } from 'react-native';

/** A gradient as the ground of a view. The phones' name for it is still on trial. */
export const lit = (image: string) =>
  ({ experimental_backgroundImage: image, backgroundImage: image }) as ViewStyle;
