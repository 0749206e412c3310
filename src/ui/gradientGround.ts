import type { ViewStyle } from 'react-native';

/** A gradient as a view's background. On phones the property is experimental. */
export const gradientGround = (image: string) =>
  ({ experimental_backgroundImage: image, backgroundImage: image }) as ViewStyle;
