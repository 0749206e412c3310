/*
 * Puts together a sticker from the host's stored words and either the chosen sticker or a random
 * one.
 */
import { Constants } from '@/core/Constants';
import { getRadioRoomStickerDefaultText, type Sticker } from '@/core/config/stickers';
import { getStickerList } from '@/core/decorations/getStickerList';
import { isChosen } from '@/core/decorations/LiveReward';
import { getUserCustomRewardSetting } from '@/core/decorations/owned';
import { oneOf } from '@/core/oneOf';
import { session } from '@/core/session/state';
import { storage } from '@/platform/storage';

/** The sticker for the host's rooms: the chosen one, or a random one without any choice. */
export async function ownSticker(): Promise<Sticker> {
  // A failed read counts as no words, so it can't stop a start.
  const words = await storage.get(Constants.LIVE_ROOM_STICKER_TEXT).catch(() => null);
  const written = words ? { hostText: words } : {};
  const stickers = getStickerList();
  const { streamer_sticker: chosen } = getUserCustomRewardSetting(session.user?.id ?? '');
  // The host's words come last and replace the sticker's own hostText. If the chosen sticker is no
  // longer in the list, only the words remain.
  if (chosen !== undefined) return { ...stickers.find(isChosen(chosen)), ...written };
  const any = oneOf(stickers);
  // With no stickers to draw from, the words alone are returned, or an empty object.
  if (!any) return written;
  const { text, url } = any;
  return { text, url, hostText: getRadioRoomStickerDefaultText(), ...written };
}
