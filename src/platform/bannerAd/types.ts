import type { ComponentType } from 'react';

export const BANNER = { width: 320, height: 100 } as const;
const sizes = {
  LARGE_BANNER: BANNER,
  MEDIUM_RECTANGLE: { width: 300, height: 250 },
} as const;
type Size = keyof typeof sizes;

/** The size by its name, which the service spells in several ways. */
export const sizeOf = (size = 'LARGE_BANNER'): [name: Size, box: (typeof sizes)[Size]] => {
  const name = size.toUpperCase().includes('RECTANGLE') ? 'MEDIUM_RECTANGLE' : 'LARGE_BANNER';
  return [name, sizes[name]];
};

/** A banner of the ad network. Its place stays empty when there is no ad. */
export type BannerAd = ComponentType<{ unitId: string; size?: string }>;
