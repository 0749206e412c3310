/*
 * Keeps track of whether the member on this phone can ask for a streamer contract, and sends the
 * request. On mount the stored mark is read: with one the state becomes AlreadyApplied, without
 * one canApply decides. Until then it is CannotApply, so a button bound to it starts off. A
 * successful request writes the mark for the next mount.
 */
import { useEffect, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { setAsyncStorageItem } from '@/core/keep';
import { isKOLanguage } from '@/core/session/languages';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { Alerts } from '@/ui/dialogs/Alerts';
import type { Tell } from '@/ui/useTell';

type ApplyState = 'AlreadyApplied' | 'CannotApply' | 'CanApply';

/** Several members may use one phone. */
const keyOf = () => `HasClickedBecomeOfficial_${session.user?.id}`;

/** Asks the service for a contract as a streamer, once. */
export function useApplication(canApply: boolean, navigator: Navigator, tell: Tell) {
  const [state, setState] = useState<ApplyState>('CannotApply');
  const { isBusy, once } = useOneAtATime();
  useEffect(() => {
    void storage
      .get(keyOf())
      .catch(() => null)
      .then((applied) => {
        // A read that failed arrives as null too and counts as not applied.
        if (applied !== null) setState('AlreadyApplied');
        else if (canApply) setState('CanApply');
      });
  }, [canApply]);

  async function apply(): Promise<void> {
    if (!session.user?.catnipsCansExchangeConfig?.allow_to_ask_for_contract)
      return tell(Strings.withdrawView_hasSendStreamerRequestNotAllowed, 'icon_report');
    // With this language the application goes on in a web page: nothing is sent or stored here,
    // and the state blocks a second press only while the screen stays mounted.
    if (isKOLanguage()) {
      setState('CannotApply');
      const url = `${settings.EVENT_PAGE_DOMAIN}/Web/tutorial/exchange/register_email_kr.html`;
      navigator.push({
        screen: 'views.BrowserView',
        passProps: { url, showEventSchedule: false },
      });
      return;
    }
    try {
      const { success } = await ApiClient.sharedInstance().applyForOfficialStreamer();
      if (!success) return tell(Strings.withdrawView_hasSendStreamerRequestFiled, 'icon_report');
      // A refusal or an error leaves CanApply, so the member can try again.
      setState('CannotApply');
      setAsyncStorageItem(keyOf(), 'true');
      tell(Strings.withdrawView_sendRequestSuccessHint, 'icon_check');
    } catch (error) {
      Alerts.failure(error);
    }
  }
  return { state, isBusy, apply: () => void once(apply) };
}
