import { confirmPhone } from '@/api/confirmPhone';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '../Alerts';
import { showNotice } from '../showNotice';

/**
 * Opens the service's page for verifying a phone number, which supports all providers. The member is verified once the
 * server has accepted the page's token.
 */
export function verifyPhone(navigator: Navigator, props: { shouldPopView?: boolean } = {}): void {
  async function login(idToken: string) {
    showNotice(navigator, 'success', Strings.verifying, 30);
    try {
      await confirmPhone(idToken);
      showNotice(navigator, 'success', Strings.verifySuccess, 5);
    } catch (error) {
      Alerts.failure(error);
      showNotice(navigator, 'dangerous', Strings.verifyFailed, 5);
    }
  }
  navigator.push({ screen: 'views.FirebasePhoneView', passProps: { login, ...props } });
}
