/*
 * Makes the functions that fill the browser's bar. Creating them changes nothing; each sets its
 * buttons when called, skip or cancel on the left and the event schedule on the right. Address and
 * navigator are held in closures for the handlers.
 */
import { dismissModalDetect, showModalDetect } from '@/core/navigation';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Navigator, NavigatorButton } from '@/platform/navigator/types';
import type { GeneralButtonProps } from '../navbar/GeneralButton';
import { copyCampaignLink } from './shareCampaign';

/**
 * The bar takes a component's registered name and its properties, not an element, so the press
 * handler travels in `passProps`.
 */
const written = (id: string, passProps: GeneralButtonProps): NavigatorButton => ({
  id,
  component: 'button.GeneralButton',
  passProps,
});

/** The browser's buttons in its bar. */
export function browserBar(url: string, navigator: Navigator) {
  const openSchedule = () =>
    showModalDetect(navigator, {
      screen: 'views.EventScheduleView',
      overrideBackPress: true,
      navigatorStyle: { navBarHidden: true },
    });

  return {
    offerSkip: (back: () => void) =>
      navigator.setButtons({
        leftButtons: [{ id: 'skip', component: 'button.CloseButton', passProps: { back } }],
      }),

    offerCancel: () =>
      navigator.setButtons({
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
        // Copies the address the browser was opened with, not that of a page reached from it.
        onPress: () => quietly(() => copyCampaignLink(url, navigator)),
      });
      // The role is read at this moment; a later change shows only after another call.
      navigator.setButtons({
        rightButtons: session.user?.isAdmin ? [schedule, share] : [schedule],
      });
    },
  };
}
