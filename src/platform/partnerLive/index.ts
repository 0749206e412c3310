import type { PartnerLive } from './types';

/** The partner's library is not public. Without it the app hides the product. */
export const partnerLive: PartnerLive | undefined = undefined;
