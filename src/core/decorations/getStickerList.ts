import { getRadioRoomSticker, type Sticker } from '../config/stickers';
import { session } from '../session/state';
import { getUserLiveReward } from './owned';

/** The stickers that the member may put on a room of theirs: those for everybody, then their own. */
export const getStickerList = (): Sticker[] => [
  ...getRadioRoomSticker(),
  ...(getUserLiveReward(session.user?.id ?? '').streamer_sticker ?? []),
];
