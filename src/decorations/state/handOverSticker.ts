import { Constants } from '@/core/Constants';
import type { Sticker } from '@/core/config/stickers';
import { setAsyncStorageItem } from '@/core/keep';
import { liveRoom } from '@/core/session/liveRoom';
import { equalMe } from '@/core/session/member';
import { LiveStreamStickerBtn } from '@/core/tracking/ButtonNames';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import type { SettingProps } from '../screens';

/** Gives a saved sticker, or its removal, to the open room and to the screen that asked for it. */
export function handOverSticker(
  sticker: Sticker | undefined,
  { viewFrom, updateSelectSticker, updateSettingViewSelectedSticker }: SettingProps,
  report: (button: string) => void,
): void {
  if (viewFrom === 'live' && equalMe({ id: liveRoom.get().hostId })) {
    FirebaseManager.sharedInstance().setRadioRoomSticker(sticker && { ...sticker });
    report(LiveStreamStickerBtn.EditLiveStreamSticker);
  }
  // The words stay for the next sticker.
  if (sticker) setAsyncStorageItem(Constants.LIVE_ROOM_STICKER_TEXT, sticker.hostText);
  updateSelectSticker?.({ ...sticker });
  updateSettingViewSelectedSticker?.({ ...sticker });
}
