import { Constants } from '@/core/Constants';
import { setAsyncStorageItem } from '@/core/keep';
import { navigatorSetting } from '@/core/navigation';
import { setShowFirstMatchHint } from '@/core/session/marks';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { Alerts } from '@/ui/dialogs/Alerts';
import type { SignInKind } from '../LoginButtons';
import type { NextView, StartTab } from './nextView';

interface Way {
  /** How the member has signed in, for the profile form. */
  loginFrom?: SignInKind;
  retry: () => void;
}

const noBar = { navBarHidden: true };
/** There is no way back from a step that has to be done. */
const noWayBack = { disabledBackGesture: true };

export const openChooser = (navigator: Navigator) =>
  navigator.resetTo(
    navigatorSetting({
      screen: 'views.RegisterView',
      navigatorStyle: { ...noBar, ...noWayBack },
    }),
  );

export function openView(navigator: Navigator, next: NextView, { loginFrom, retry }: Way): void {
  switch (next.view) {
    case 'chooser':
      openChooser(navigator);
      break;
    case 'retry':
      Alerts.alert(Strings.cantConnect, next.reason, Strings.retry, retry);
      break;
    case 'profile':
      openProfile(navigator, next.isStepwise, loginFrom);
      break;
    case 'permissions':
      openPermissions(navigator, next.isStepwise);
      break;
    case 'banned':
      void tellBanned(navigator);
      break;
    case 'phone':
      openPhone(navigator, next.withHint, () => openMain(navigator, next.tab));
      break;
    case 'main':
      openMain(navigator, next.tab);
      break;
  }
}

const openProfile = (navigator: Navigator, isStepwise: boolean, loginFrom?: SignInKind) =>
  navigator.push(
    navigatorSetting({
      screen: isStepwise ? 'views.EditView' : 'views.EditViewOld',
      title: Strings.settingPersonalInfo,
      passProps: { type: 'normal', loginFrom },
      navigatorStyle: isStepwise ? noBar : noWayBack,
      backButtonHidden: true,
      overrideBackPress: true,
    }),
  );

const openPermissions = (navigator: Navigator, isStepwise: boolean) =>
  navigator.push(
    navigatorSetting({
      screen: isStepwise ? 'views.PermissionView' : 'views.AuthLocalView',
      passProps: isStepwise ? { isFromLogin: true, permissionStep: 'permission_notification' } : {},
      navigatorStyle: { ...noBar, ...noWayBack },
      overrideBackPress: true,
    }),
  );

function openMain(navigator: Navigator, { index, isGameVisit }: StartTab) {
  if (isGameVisit) setAsyncStorageItem(Constants.HAS_FORCE_ENTER_GAME_TAB, 'true');
  void askForFirstMatchHint();
  navigator.resetTo(
    navigatorSetting({
      screen: 'views.MainView',
      passProps: { routerData: index },
      navigatorStyle: noBar,
    }),
  );
}

function openPhone(navigator: Navigator, withHint: boolean, callback: () => void) {
  const verify = () =>
    navigator.push(
      navigatorSetting({
        screen: 'views.FirebasePhoneView',
        title: Strings.verify,
        passProps: { isForceVerified: true, callback },
        backButtonHidden: true,
        overrideBackPress: true,
      }),
    );
  if (!withHint) return verify();
  navigator.push(
    navigatorSetting({
      screen: 'views.KoreaPhoneHintView',
      passProps: { login: verify },
      navigatorStyle: noBar,
    }),
  );
}

/** The match tab explains the first match until it has done so once. */
async function askForFirstMatchHint() {
  if (!session.user?.enableFirstMatchHint) return;
  const shown = await storage.get('SHOW_FIRST_MATCH_HINT_VIEW').catch(() => null);
  if (!shown) setShowFirstMatchHint(true);
}

async function tellBanned(navigator: Navigator) {
  const { DialogBuilder } = await import('@/ui/dialogs/DialogBuilder');
  new DialogBuilder(navigator, {
    name: 'AcoountSoftBannedDialog',
    title: Strings.acoountSoftBannedDialog_title,
    message: Strings.acoountSoftBannedDialog_desc,
    singleAction: {
      text: Strings.acoountSoftBannedDialog_cta,
      onPress: () => navigator.push(navigatorSetting({ screen: 'views.FeedbackView' })),
    },
  }).show();
}
