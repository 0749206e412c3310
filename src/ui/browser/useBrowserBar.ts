/*
 * Gives the browser functions that put skip, cancel or event buttons into its navigation bar. They
 * all go through `place`, which remembers what is shown and hands the navigator both sides
 * together. The buttons' actions close the browser, open the schedule or copy the campaign link.
 */
import { useRef } from 'react';
import { dismissModalDetect, showModalDetect } from '@/core/navigation';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Navigator, NavigatorButton, NavigatorButtons } from '@/platform/navigator/types';
import type { GeneralButtonProps } from '../navbar/GeneralButton';
import { copyCampaignLink } from './shareCampaign';

const written = (id: string, passProps: GeneralButtonProps): NavigatorButton => ({
  id,
  component: 'button.GeneralButton',
  passProps,
});

/** The buttons that the browser puts into its bar, one side without touching the other. */
export function useBrowserBar(url: string, navigator: Navigator) {
  // A ref keeps the buttons from one render to the next, and changing it causes no new render.
  const shown = useRef<NavigatorButtons>({});
  function place(buttons: NavigatorButtons) {
    // A given side is replaced as a whole and the other is kept: after the schedule and then
    // cancel, the bar has cancel on the left and still the schedule on the right.
    shown.current = { ...shown.current, ...buttons };
    navigator.setButtons(shown.current);
  }

  const openSchedule = () =>
    showModalDetect(navigator, {
      screen: 'views.EventScheduleView',
      overrideBackPress: true,
      navigatorStyle: { navBarHidden: true },
    });

  return {
    offerSkip: (back: () => void) =>
      place({
        leftButtons: [{ id: 'skip', component: 'button.CloseButton', passProps: { back } }],
      }),

    offerCancel: () =>
      place({
        leftButtons: [
          written('cancel', {
            buttonText: Strings.cancel,
            buttonTextStyle: { color: 'white' },
            onPress: () => dismissModalDetect(navigator),
          }),
        ],
      }),

    offerEventSchedule() {
      const schedule = written('schedule', {
        buttonText: Strings.browserView_eventSchedule,
        onPress: openSchedule,
      });
      const share = written('share', {
        buttonText: Strings.liveStreamSettingShare,
        onPress: () => quietly(() => copyCampaignLink(url, navigator)),
      });
      // The session is read at this moment. If the admin state changes later, the bar stays as it
      // is until this is called again.
      place({ rightButtons: session.user?.isAdmin ? [schedule, share] : [schedule] });
    },
  };
}
