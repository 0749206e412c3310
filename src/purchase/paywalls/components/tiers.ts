/*
 * Maps each kind of product to its picture and colour; the 'satisfies' check makes a new
 * PurchaseKind without an entry a type error.
 */
import { getTheme } from '@/core/Theme';
import { ImageAssets } from '@/ui/images';
import type { PurchaseKind } from '../../state/kinds';

/**
 * Shared by five kinds, so a change here shows on all of them.
 */
const premium = { picture: ImageAssets.iap_premium, colour: '#FFBA36' };

/** The picture and colour of each product on paywalls. */
export const tiers = {
  cans: { picture: ImageAssets.iap_cans, colour: '#A666EB' },
  star_premium: { picture: ImageAssets.iap_starCall, colour: '#0DD295' },
  match_premium: { picture: ImageAssets.iap_fastMatch, colour: getTheme().heart },
  premium,
  premium_aurix: premium,
  plus_premium: premium,
  intro_premium: premium,
  lite_premium: premium,
} satisfies Record<PurchaseKind, typeof premium>;
