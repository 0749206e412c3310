import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A vector drawing with its original size. */
export interface Vector {
  width: number;
  height: number;
  svg: string;
}

export interface DrawingHandle {
  /** Saves the drawing as a JPEG, scaled by this factor. Resolves with its address on this device. */
  take: (scale: number) => Promise<string>;
}

export interface DrawingProps {
  of: Vector;
  /** A description for screen readers; without it the drawing is decoration. */
  label?: string;
  /** Fills its frame and may be cut off; otherwise it is shown whole. */
  fills?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<DrawingHandle>;
}
