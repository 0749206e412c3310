/*
 * Gathers the texts, background and colours of the introductory offer from remote flags and the
 * user's configuration. Without a user the texts are empty and the colours still have values.
 */
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import type { User } from '@/models/User';
import { ImageAssets } from '@/ui/images';
import type { GradientColors } from '@/ui/LinearGradientButton';

/**
 * Takes bare channels, so '123, 57, 251' becomes 'rgba(123, 57, 251, 1)' and 'rgba(123, 57, 251,
 * 0)'.
 */
const fading = (colour: string): GradientColors => [`rgba(${colour}, 1)`, `rgba(${colour}, 0)`];
const pink = 'rgba(238, 16, 96, 0.8)';
const aurixButton: GradientColors = ['#B8A97E', '#614805'];

/** The texts of the introductory offer, and its looks, which are an experiment. */
export function introductoryLook(user?: User) {
  const flags = RemoteConfigManager.sharedInstance();
  const isAurix = flags.isVipIntroPlan();
  const isNewbie = flags.isNewNewbiePaywall();
  const isNewest = Boolean(user?.iapIntroductoryConfigV3?.enabled);
  const offer = user?.introductoryOffer() ?? {};
  const { img_aurix_bg, img_vip_new_bg, img_vip_299_bg, img_vip_bg } = ImageAssets;

  // The flags have no single order of rank. For the background aurix wins over newbie, and newbie
  // over newest; the pink title needs newest without newbie and then wins even over aurix; the
  // price colour looks at newbie alone.
  const usual = isNewest ? img_vip_299_bg : img_vip_bg;
  const blue: GradientColors = isNewbie ? ['#7B39FB', '#1E7AFE'] : fading('123, 57, 251');
  const gradient = isAurix ? fading('130, 109, 51') : blue;
  return {
    offer,
    texts: (isAurix ? offer.premium_aurix : offer.orlem_aurix) ?? {},
    isNewbie,
    background: isAurix ? img_aurix_bg : isNewbie ? img_vip_new_bg : usual,
    titleColours: isNewest && !isNewbie ? ([pink, pink] as const) : gradient,
    buttonColours: isAurix ? aurixButton : undefined,
    priceColour: isNewbie ? '#2BFFE6' : offer.theme_color || '#FDC814',
  };
}
