import type { ComponentType } from 'react';

export const BANNER = { width: 320, height: 100 } as const;

/** A large banner of the ad network. It keeps its place also when there is no ad. */
export type BannerAd = ComponentType<{ unitId: string }>;
