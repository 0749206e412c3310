/*
 * Shows an action sheet of tools for administrators and runs the chosen one. Some tools ask
 * further, by a prompt or a second sheet, before they act. The sheets answer with an index, which
 * is looked up in the same array that gave them their titles. Two tools change the shared session:
 * one flips the gift environment, the other replaces the country between a logout and a new login.
 */
import { ApiClient } from '@/api/ApiClient';
import { AuthHelper } from '@/auth/AuthHelper';
import { copyText } from '@/core/copyText';
import { storeToken } from '@/core/keep';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { AppsFlyerManager } from '@/core/tracking/AppsFlyerManager';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { openProfile } from '@/ui/members/openProfile';

/** Campaign addresses are long. */
const LONGEST_ADDRESS = 2000;

/**
 * The sheet shows the codes in this order, and the chosen one becomes the country code unchanged.
 */
const countries = ['TW', 'TH', 'KR', 'JP', 'HK', 'VN'];

/** The tools of administrators, in Chinese like the rest of their pages. */
export function showAdminActionSheet(navigator: Navigator): void {
  // Title and action stand together in one pair, so a tool can be moved or added here alone. The
  // gift title names the environment that a tap would switch to, as the session stands when the
  // sheet opens.
  const tools: [title: string, open: () => void][] = [
    ['搜尋 ID', () => askForMember(navigator)],
    ['選擇國家', () => askForCountry(navigator)],
    ['產外部活動連結', () => askForCampaign(navigator)],
    [
      session.useGiftDevMode ? '切換禮物正式版環境' : '切換禮物測試版環境',
      () => {
        // The flag is flipped before the files are prepared, so whatever that step reads from the
        // session is already the new value.
        session.useGiftDevMode = !session.useGiftDevMode;
        quietly(async () => (await import('@/live/files/prepareFiles')).prepareFiles());
      },
    ],
    ['實驗 Flag 切換', () => navigator.push({ screen: 'views.AdminAppConfigView' })],
  ];
  ActionSheet.show(
    { title: '超級管理員', items: tools.map(([title]) => title) },
    (index) => tools[index]?.[1](),
    navigator,
  );
}

function askForMember(navigator: Navigator) {
  const open = (id: string) => openProfile({ id }, navigator, { viewFrom: 'star_record' });
  Alerts.prompt('請輸入用戶 ID', '', '確認', open, navigator);
}

function askForCountry(navigator: Navigator) {
  ActionSheet.show(
    { title: '選擇國家', items: countries },
    (index) => {
      // An index outside the list gives undefined, and then nobody is signed out.
      const country = countries[index];
      if (country) comeBackFrom(country, navigator);
    },
    navigator,
  );
}

/** Signs the member out and in again, as if from that country. */
function comeBackFrom(country: string, navigator: Navigator) {
  // Read before the logout, because the callback needs the token again whatever the logout does to
  // `session.user`.
  const { token = '' } = session.user ?? {};
  const auth = new AuthHelper(navigator);
  void auth.logout(async () => {
    // The API client and the session each keep a country, so both are set, and both before the
    // login that is to run with them.
    ApiClient.sharedInstance().authData.country_code = country;
    session.countryCode = country;
    await storeToken(token);
    await auth.login(token);
  });
}

function askForCampaign(navigator: Navigator) {
  const share = async (campaignUrl: string) => {
    const link = await AppsFlyerManager.sharedInstance().generateShareLink('campaign', {
      campaignUrl,
    });
    // Without a link the member gets an error and the dialog with the copy button is not opened.
    if (!link) return Alerts.alert(Strings.somethingWrong, Strings.tryAgainLater, Strings.ok);
    const copy = { text: '複製', onPress: () => void copyText(link) };
    (await catalog()).alert('外部活動連結', link, copy, navigator);
  };
  Alerts.prompt('請輸入活動網址', '', '確認', share, navigator, LONGEST_ADDRESS);
}
