import type { PartnerLive } from './types';

/** Only the partner gives its kit away. Without it the app offers nothing of the product. */
export const partnerLive: PartnerLive | undefined = undefined;
