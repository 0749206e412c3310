import { getFavorLanguages } from '../session/languages';
import { type ContentLanguage, contentLanguage } from '../session/regions';
import { type Id, session } from '../session/state';
import { forLanguage, isKnown } from './entries';

export interface Sticker {
  id?: Id;
  /** Its name. */
  text?: string;
  url?: string;
  /** The words that the host has put on it. */
  hostText?: string;
}

export interface OnAirEmoji {
  name: string;
  /** One with "random" in it stands for any other of its type. */
  type?: string;
  /** Without a picture it is not offered. */
  image?: string;
  emoji_name?: { en?: string; zh?: string; ko?: string; ar?: string };
  file_url?: string;
  version?: number;
}

export interface StickerConfig {
  radio_room_sticker?: Sticker[];
  radio_room_sticker_ja?: Sticker[];
  radio_room_sticker_ko?: Sticker[];
  radio_room_sticker_ar?: Sticker[];
  radio_room_sticker_th?: Sticker[];
  radio_room_sticker_hk?: Sticker[];
  /** Spelt so by the service. */
  radio_room_sticker_defalut_text?: { [L in ContentLanguage]?: string };
  radio_onAir_emojis?: OnAirEmoji[];
}

/** The stickers that a language's streamers may put on their room. */
export const getRadioRoomSticker = (language = getFavorLanguages()) =>
  forLanguage(language, {
    zh: session.config?.radio_room_sticker,
    hk: session.config?.radio_room_sticker_hk,
    ja: session.config?.radio_room_sticker_ja,
    ko: session.config?.radio_room_sticker_ko,
    ar: session.config?.radio_room_sticker_ar,
    th: session.config?.radio_room_sticker_th,
  }) ?? [];

export const getRadioRoomStickerDefaultText = () =>
  session.config?.radio_room_sticker_defalut_text?.[contentLanguage(getFavorLanguages()) ?? 'en'] ??
  '';

export const getRadioOnAirEmojiList = () =>
  (session.config?.radio_onAir_emojis ?? []).filter((emoji) =>
    isKnown(emoji, session.onAirEmojiVersion),
  );
