import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A vector drawing, with the size that it was made for. */
export interface Vector {
  width: number;
  height: number;
  svg: string;
}

export interface DrawingHandle {
  /** Makes a JPEG of the drawing, so many times as large as it was made, and tells where it lies on this device. */
  take: (scale: number) => Promise<string>;
}

export interface DrawingProps {
  of: Vector;
  /** What it shows, for those who don't see it; without it the drawing is an ornament. */
  label?: string;
  /** It fills its place and loses what lies beyond; otherwise all of it is seen. */
  fills?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<DrawingHandle>;
}
