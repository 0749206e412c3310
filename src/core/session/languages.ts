import { languageTag } from '@/platform/lang';
import { isIOS } from '@/platform/os';
import {
  CANTONESE,
  CHINESE,
  type ContentLanguage,
  contentLanguage,
  type Region,
  regionOf,
} from './regions';
import { session } from './state';

/**
 * The member's first favourite language, which decides everything that differs by region.
 * Cantonese members are served as Chinese ones: their record is changed, so that every later reader agrees.
 */
export function getFavorLanguages(member = session.user): number | undefined {
  const languages = member?.favorLanguages;
  if (languages?.[0] === CANTONESE) languages[0] = CHINESE;
  return languages?.[0];
}

const speaks = (language: ContentLanguage) => () =>
  contentLanguage(getFavorLanguages()) === language;

export const isZHLanguage = (language = getFavorLanguages()) => language === CHINESE;
export const isJALanguage = speaks('ja');
export const isKOLanguage = speaks('ko');
export const isARLanguage = speaks('ar');

/** The language whose content the member sees, also without a favourite one. */
export const servedLanguage = () => getFavorLanguages() || CHINESE;

export const getConfigKeyWithFavorLanguages = (): Region | false =>
  regionOf(servedLanguage()) ?? false;

/** Languages whose members see the pictures without a language mark. */
const PLAIN_PICTURES = [2, 3, 6, 10, 26, 27, 28, 31, 32, 34, 35, 36, 37, 40, 41];
const KOREAN = 10;

/** The name of a picture with writing on it, in the member's language. */
export function determinePictureToUse<N extends string>(name: N): N | `${N}_kr` | `${N}_en` {
  const languages = session.user?.favorLanguages;
  if (!languages) return name;
  const [first = 0] = languages;
  if (first === KOREAN) return `${name}_kr`;
  return PLAIN_PICTURES.includes(first) ? name : `${name}_en`;
}

/** The device's language code, without region or script. */
export const getLocale = () => languageTag().split('-', 1)[0] || 'zh';

const isIn = (country: string) => () => session.countryCode === country;
export const isInTW = isIn('TW');
export const isInUS = isIn('US');
export const isInJP = isIn('JP');
export const isInKR = isIn('KR');

export const isNSFWContentEnable = () =>
  isInTW() && isIOS && Boolean(session.user?.enableSensitiveContentV2);
