import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A vector drawing, with the size that it was made for. */
export interface Vector {
  width: number;
  height: number;
  svg: string;
}

/** A drawing as a JPEG. */
export interface Taken {
  /** Where the file lies on this device. */
  file: string;
  /** The same as a data address. */
  data: string;
}

export interface DrawingHandle {
  /** Answers with what the drawing shows, so many times as large as it was made. */
  take: (scale: number) => Promise<Taken>;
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
