import type { Sticker } from '@/core/config/stickers';
import { showModalDetect } from '@/core/navigation';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';

/** Opens all decorations over the room. */
export const goToUserDecorate = (navigator: Navigator) =>
  showModalDetect(navigator, {
    screen: 'views.UserDecorate',
    title: Strings.userDecorate_myDecoration,
    backButtonHidden: true,
    passProps: { viewFrom: 'live' },
  });

/** Opens the choice of stickers for the host's room. */
export const goToUserDecorateSticker = (navigator: Navigator, selectedSticker?: Sticker) =>
  showModalDetect(navigator, {
    screen: 'views.UserDecorateSetting',
    title: Strings.startStreamingSettingView_roomSticker,
    backButtonHidden: true,
    passProps: { type: 'streamer_sticker', viewFrom: 'live', selectedSticker },
  });
