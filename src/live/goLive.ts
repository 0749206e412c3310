/*
 * Brings a member to the settings for a live room of their own, once nothing stands in the way. In
 * goLive, a running search or a minimised room first leads to a dialog, which receives the opening
 * of the settings as a callback. Otherwise they open directly.
 */
import { showModalDetect } from '@/core/navigation';
import { leaveLine } from '@/core/session/callState';
import { liveRoom } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { ViewFrom } from '@/models/ViewFrom';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/**
 * Only iOS gets a close button here; elsewhere leftButtons stays undefined.
 */
const openSettings = (navigator: Navigator, viewFrom?: ViewFrom) =>
  showModalDetect(navigator, {
    screen: 'views.StartStreamingSettingView',
    title: Strings.StartStreamingSettingView_title,
    passProps: { viewFrom },
    navigatorButtons: {
      leftButtons: isIOS
        ? [
            {
              id: 'close',
              component: 'button.CloseButton',
              passProps: { back: () => navigator.dismissModal() },
            },
          ]
        : undefined,
      rightButtons: [
        {
          id: 'faq',
          component: 'button.FaqButton',
          passProps: {
            openFaq: async () => (await catalog()).steamingCreateHintDialog(navigator),
          },
        },
      ],
    },
  });

/** Opens the settings for an own live room. A running search or another room must be left first. */
export async function goLive(navigator: Navigator, viewFrom?: ViewFrom): Promise<void> {
  const open = () => openSettings(navigator, viewFrom);
  // The search is checked first, so with a minimised room as well, only the search dialog appears.
  if (session.callState === session.CallState.Seeking) {
    (await catalog()).leaveSeekingStreamVersionDialog(() => {
      // The search ends before the settings open. The other dialog gets open alone, so nothing in
      // this function leaves the minimised room.
      leaveLine();
      open();
    }, navigator);
  } else if (liveRoom.get().phase === 'minimized') {
    const { dialogTemplates_radioRoomTitle: title, dialogTemplates_radioRoomDesc2: text } = Strings;
    (await catalog()).leaveRadioRoomDialog(navigator, title, text, open);
  } else open();
}
