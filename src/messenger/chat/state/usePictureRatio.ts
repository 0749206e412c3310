import { useEffect, useReducer } from 'react';
import { Image } from 'react-native';

/** Of pictures that were seen before: they have their form at once. */
const known = new Map<string, number>();

/** Neither a strip nor a pillar. */
const NARROWEST = 0.66;
const WIDEST = 1.8;

/** How wide a picture is for its height; square until that is known. */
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
