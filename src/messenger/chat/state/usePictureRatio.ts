import { useEffect, useReducer } from 'react';
import { Image } from 'react-native';

/** Ratios of loaded pictures, which need no second look. */
const known = new Map<string, number>();

/** Limits of width by height. */
const NARROWEST = 0.66;
const WIDEST = 1.8;

/** A picture's width by its height; 1 until it is known. */
export function usePictureRatio(address?: string): number {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (!address || known.has(address)) return;
    let isHere = true;
    Image.getSize(
      address,
      (width, height) => {
        known.set(address, Math.min(WIDEST, Math.max(NARROWEST, width / height)));
        if (isHere) redraw();
      },
      () => {},
    );
    return () => {
      isHere = false;
    };
  }, [address]);
  return known.get(address ?? '') ?? 1;
}
