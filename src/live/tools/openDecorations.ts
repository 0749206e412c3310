import type { Sticker } from '@/core/config/stickers';
import { showModalDetect } from '@/core/navigation';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';

/** All that the member can wear, over the room. */
export const goToUserDecorate = (navigator: Navigator) =>
  showModalDetect(navigator, {
    screen: 'views.UserDecorate',
    title: Strings.userDecorate_myDecoration,
    backButtonHidden: true,
    passProps: { viewFrom: 'live' },
  });

/** The stickers that the host may put on the room. */
export const goToUserDecorateSticker = (navigator: Navigator, selectedSticker?: Sticker) =>
  showModalDetect(navigator, {
    screen: 'views.UserDecorateSetting',
    title: Strings.startStreamingSettingView_roomSticker,
    backButtonHidden: true,
    passProps: { type: 'streamer_sticker', viewFrom: 'live', selectedSticker },
  });
