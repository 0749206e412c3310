import { Strings } from '@/i18n/Strings';
import { sameId } from '../sameId';
import { servedLanguage } from '../session/languages';
import { CHINESE } from '../session/regions';
import { type Id, session } from '../session/state';
import { forLanguage, isKnown } from './entries';

/** One live-room gift of a language's list. Screens copy it before they change it. */
export interface GiftRecord {
  /** The gift's key. */
  name: string;
  gift_name?: string;
  image?: string;
  coin?: number;
  category?: string;
  label?: string;
  version?: number;
  /** A newer gift is shown all the same when it is available and the downloader knows its files. */
  available?: boolean;
  patch_version?: number;
  /** The gift that needs this one's files; such an entry is not offered itself. */
  dependency?: string;
  expires_at?: string;
  is_free?: boolean;
  count?: number;
  is_random_gift_parent?: boolean;
  has_sub_gifts?: boolean;
  level?: number;
  already_give?: number;
  threshold?: number;
  is_current_level?: boolean;
  update_level_name_id?: string;
  type?: string;
  image_type?: string;
  graphic_url?: string;
  animation?: { duration?: number; width?: number; allow_combo?: boolean };
  file_url?: string;
  file_version?: number;
  audio_url?: string;
  audio_version?: number;
  audio_params?: Record<string, unknown>;
  text?: string;
  text_ja?: string;
  text_ko?: string;
  text_th?: string;
  text_ar?: string;
  text_en?: string;
}

/** A gift that the member holds, with the window in which it earns more likes. */
export interface OwnedGift extends Partial<GiftRecord> {
  amount?: number;
  use_firebase_gift?: unknown;
  times?: number;
  times_starts_at?: string;
  times_expires_at?: string;
}

interface GiftTab {
  category: string;
  event_name?: string;
  text?: string;
  version?: number;
  isSpecifyTab?: boolean;
}

type Suffix = '' | '_ja' | '_ko' | '_ar' | '_th' | '_en';
type Dev = '' | '_dev';

export type GiftConfig = {
  [K in `radio_gifts${Suffix}_v2${Dev}`]?: GiftRecord[];
} & {
  [K in `radio_gift_tabs${Suffix}${Dev}`]?: GiftTab[];
} & {
  /** Streamers who are offered only the tabs marked for them. */
  radio_gift_tabs_specify_streamers?: Id[];
  normal_gift_tab?: string[];
  admin_gift_tab?: string[];
};

const suffix = (language: number) =>
  forLanguage<Suffix>(language, {
    zh: '',
    hk: '',
    ja: '_ja',
    ko: '_ko',
    ar: '_ar',
    th: '_th',
    other: '_en',
  }) ?? '_en';
const dev = (): Dev => (session.useGiftDevMode ? '_dev' : '');

/** The configuration's key of a language's gift list. */
export const getRadioGiftListRef = (language = CHINESE) =>
  `radio_gifts${suffix(language)}_v2${dev()}` as const;

export const getRadioGiftTabsRef = (language = CHINESE) =>
  `radio_gift_tabs${suffix(language)}${dev()}` as const;

const gifts = (language: number) => session.config?.[getRadioGiftListRef(language)] ?? [];

const isShown = (gift: GiftRecord) =>
  isKnown(gift, session.giftVersion) ||
  (Boolean(gift.available) &&
    isKnown({ version: gift.patch_version }, session.giftDownloaderVersion));

export const getRadioGiftList = (language = servedLanguage()) =>
  gifts(language).filter((gift) => !gift.dependency && isShown(gift));

/** Entries that only hold files which other gifts need. */
export const getRadioGiftDependencyList = (language = servedLanguage()) =>
  gifts(language).filter((gift) => gift.dependency && isShown(gift));

/** A new version may stand at the address of the old one. */
const fileAt = (url?: string, version?: number) => (url && version ? `${url}#${version}` : url);

/** The addresses of a gift's animation and sound, as its files are known by. */
export const giftFile = ({ file_url, file_version }: GiftRecord) => fileAt(file_url, file_version);
export const giftSound = ({ audio_url, audio_version }: GiftRecord) =>
  fileAt(audio_url, audio_version);

export const getGiftDownloaderVersion = () => session.giftDownloaderVersion;

export const getRadioGiftTabsSpecifyStreamers = () =>
  session.config?.radio_gift_tabs_specify_streamers ?? [];

/** The tabs of the gift panel, the birthday tab last. */
export function getRadioGiftTabs(language = servedLanguage(), streamerId?: Id): GiftTab[] {
  const configured = session.config?.[getRadioGiftTabsRef(language)];
  if (!configured) return [];
  const birthday: GiftTab = {
    category: 'my_birthday_gift',
    event_name: 'my_birthday_gift',
    text: Strings.liveGiftPanel_birthdayTab,
    isSpecifyTab: true,
    version: 1,
  };
  const tabs = [...configured, birthday];
  const onlyMarked = getRadioGiftTabsSpecifyStreamers().some((id) => sameId(id, streamerId));
  return onlyMarked ? tabs.filter((tab) => tab.isSpecifyTab) : tabs;
}

/** The categories that the gift panel may show. */
export const getGiftTab = () =>
  (session.user?.isAdmin && session.useGiftDevMode
    ? session.config?.admin_gift_tab
    : session.config?.normal_gift_tab) ?? [];
