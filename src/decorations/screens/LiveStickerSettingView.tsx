/*
 * Opens the general setting screen fixed to streamer_sticker, and turns isEditSticker into
 * viewFrom 'live', without which handOverSticker leaves the open room as it is.
 */
import type { ScreenProps } from '@/platform/navigator/types';
import UserDecorateSetting from './UserDecorateSetting';

/** The sticker of the open room, and its words. */
export default function LiveStickerSettingView({
  navigator,
  selectedSticker,
  isEditSticker,
}: ScreenProps<'views.LiveStickerSettingView'>) {
  return (
    <UserDecorateSetting
      navigator={navigator}
      type="streamer_sticker"
      viewFrom={isEditSticker ? 'live' : undefined}
      selectedSticker={selectedSticker}
    />
  );
}
