import type { User } from './User';

/** The cans that a host asks for a minute. Video has a price of its own. */
export const callPrice = (
  host: Pick<User, 'angelPricePerMin' | 'angelVideoPricePerMin'> | null | undefined,
  isVideo: boolean,
): number => (isVideo ? host?.angelVideoPricePerMin : host?.angelPricePerMin) ?? 0;
