/*
 * Completes a picture's name with the ending for the language set at the time of the call.
 */
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from './images';

type Offer = 'stair_campaign_icon' | 'stair_bundle_banner' | 'stair_discount';
type LevelTable = 'img_vlevel_badge_table' | 'img_vip_badge_table';

/** Pictures with text in the app's language, or else in English. */
export function offerPicture(name: Offer) {
  const endings: Partial<Record<string, 'tw' | 'kr'>> = { zh: 'tw', ko: 'kr' };
  return ImageAssets[`${name}_${endings[Strings.getLanguage()] ?? 'en'}`];
}

export function levelTablePicture(name: LevelTable) {
  // Arabic has a table of its own but no offer pictures: ar gives `_mena` here and `_en` above.
  const endings: Partial<Record<string, '' | '_kr' | '_mena'>> = { zh: '', ko: '_kr', ar: '_mena' };
  return ImageAssets[`${name}${endings[Strings.getLanguage()] ?? '_en'}`];
}
