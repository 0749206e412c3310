import type { ImageManipulatorContext } from 'expo-image-manipulator';

/** An iPhone does it by itself, and the library for Android can't. */
export const onWhite = (
  picture: ImageManipulatorContext,
  _size: { width: number; height: number },
): ImageManipulatorContext => picture;
