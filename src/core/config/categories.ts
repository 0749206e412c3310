import { getFavorLanguages } from '../session/languages';
import { contentLanguage } from '../session/regions';
import { session } from '../session/state';
import type { ActionBanner } from './banners';
import { forLanguage, isKnown } from './entries';

/** A text in each language that has content of its own; the plain one is Chinese. */
interface LanguageTexts {
  text?: string;
  text_ja?: string;
  text_ko?: string;
  text_ar?: string;
  text_th?: string;
  text_en?: string;
}

export interface Category extends LanguageTexts {
  category: string;
}

/** One tab of the live tab or of the paid-chat tab. */
export interface ServerTab {
  default_text?: string;
  category?: string;
  /** Names the request of a special tab. */
  api?: string;
  plan_id?: number;
  version?: number;
}

export interface CategoryConfig {
  radio_tab?: {
    [K in 'tabs_v2' | 'tabs_ja' | 'tabs_ko' | 'tabs_th' | 'tabs_ar' | 'tabs_en']?: ServerTab[];
  };
  radio_category?: Category[];
  angel_category?: Category[];
  radio_category_banner?: Record<string, ActionBanner[]>;
}

const NEWEST_TAB = 4;

export function getLiveTab(): ServerTab[] {
  const { radio_tab } = session.config ?? {};
  const tabs = forLanguage(getFavorLanguages(), {
    zh: radio_tab?.tabs_v2,
    ja: radio_tab?.tabs_ja,
    ko: radio_tab?.tabs_ko,
    th: radio_tab?.tabs_th,
    ar: radio_tab?.tabs_ar,
    other: radio_tab?.tabs_en,
  });
  return (tabs ?? []).filter((tab) => tab.default_text && isKnown(tab, NEWEST_TAB));
}

/** In the order in which they are tried. */
const textKeys = [
  ['zh', 'text'],
  ['ja', 'text_ja'],
  ['ko', 'text_ko'],
  ['ar', 'text_ar'],
  ['th', 'text_th'],
] as const;

/** An entry's text for a language or for the member's, whichever comes first above. */
export function getCategoryText(entry: LanguageTexts, language?: number): string | undefined {
  const wanted = [contentLanguage(language), contentLanguage(getFavorLanguages())];
  const [, key] = textKeys.find(([code]) => wanted.includes(code)) ?? [];
  return entry[key ?? 'text_en'];
}

/** The live categories that have a name in the member's language. */
export const getRadioCategory = () =>
  (session.config?.radio_category ?? []).filter((category) => getCategoryText(category));

export const getAngelCategory = () => session.config?.angel_category ?? [];

export const getRadioCategoryBanner = (category: string) =>
  session.config?.radio_category_banner?.[category];

/** The title of the events page, which is also a live tab; languages without one have no such page. */
export const getEventScheduleName = (): string | false =>
  forLanguage(getFavorLanguages(), { zh: '活動總覽', ko: '이벤트', en: 'Events' }) ?? false;
