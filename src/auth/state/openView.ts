import { Constants } from '@/core/Constants';
import { setAsyncStorageItem } from '@/core/keep';
import { tabAt } from '@/core/mainScreen/mainTabs';
import { closesItself } from '@/core/navigation';
import { quietly } from '@/core/quietly';
import { checkFirstMatchHint } from '@/core/session/stored';
import { Strings } from '@/i18n/Strings';
import { loadPage, preparePage } from '@/main/pageCode';
import type { User } from '@/models/User';
import { loadScreen, prepareScreen } from '@/platform/navigator/screenCode';
import type { Navigator, ScreenOptions, ViewName } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { duskBar } from '../components/dusk';
import { askToRetry, stopAsking } from './askToRetry';
import type { NextView, StartTab } from './nextView';
import type { SignInKind } from './SignInKind';

interface Way {
  /** How the member has signed in, for the profile form. */
  loginFrom?: SignInKind;
  retry: () => void;
}

const noBar = { navBarHidden: true };
/** There is no way back from a step that has to be done. */
const noWayBack = { disabledBackGesture: true };

/** The current screen stays until the next one can be drawn, so that nothing flashes up between them. */
async function open<N extends ViewName>(
  navigator: Navigator,
  way: 'push' | 'resetTo',
  options: ScreenOptions<N>,
): Promise<void> {
  await loadScreen(options.screen);
  navigator[way](options);
}

const CHOOSER = 'views.RegisterView';
const MAIN = 'views.MainView';

/** The code of the likely screen comes while the services answer. */
export function prepareView(isSignedIn: boolean): void {
  prepareScreen(isSignedIn ? MAIN : CHOOSER);
  if (!isSignedIn) return;
  preparePage('match');
  quietly(() => import('socket.io-client'));
}

/** Connects early, since a search has to wait for it. */
export const prepareMatchServer = ({ token = '', matchServer }: User): void =>
  quietly(async () => {
    const { SocketManager } = await import('@/realtime/SocketManager');
    SocketManager.sharedInstance().prepare(token, matchServer);
  });

export const openChooser = (navigator: Navigator) =>
  open(navigator, 'resetTo', { screen: CHOOSER, navigatorStyle: { ...noBar, ...noWayBack } });

export async function openView(
  navigator: Navigator,
  next: NextView,
  { loginFrom, retry }: Way,
): Promise<void> {
  if (next.view === 'retry') return askToRetry(navigator, next.reason, retry);
  stopAsking();
  switch (next.view) {
    case 'same':
      return;
    case 'chooser':
      return openChooser(navigator);
    case 'profile':
      await openProfile(navigator, next.isStepwise, loginFrom);
      // The main screen's code comes while the member answers the questions.
      return prepareScreen(MAIN);
    case 'permissions':
      return openPermissions(navigator, next.isStepwise);
    case 'banned':
      return tellBanned(navigator);
    case 'phone':
      return openPhone(navigator, next.withHint, () => openMain(navigator, next.tab));
    case 'main':
      return openMain(navigator, next.tab);
  }
}

const openProfile = (navigator: Navigator, isStepwise: boolean, loginFrom?: SignInKind) =>
  open(navigator, 'push', {
    screen: isStepwise ? 'views.EditView' : 'views.EditViewOld',
    title: Strings.settingPersonalInfo,
    passProps: { type: 'normal', loginFrom },
    navigatorStyle: isStepwise ? noBar : { ...duskBar, ...noWayBack },
    backButtonHidden: true,
    overrideBackPress: true,
  });

const openPermissions = (navigator: Navigator, isStepwise: boolean) =>
  open(navigator, 'push', {
    screen: isStepwise ? 'views.PermissionView' : 'views.AuthLocalView',
    passProps: isStepwise ? { isFromLogin: true, permissionStep: 'permission_notification' } : {},
    navigatorStyle: { ...noBar, ...noWayBack },
    overrideBackPress: true,
  });

async function openMain(navigator: Navigator, { index, isGameVisit }: StartTab) {
  if (isGameVisit) setAsyncStorageItem(Constants.HAS_FORCE_ENTER_GAME_TAB, 'true');
  await Promise.allSettled([
    checkFirstMatchHint(),
    loadScreen(MAIN),
    // The main screen does not stand empty until its first page is there.
    loadPage(tabAt(index)),
  ]);
  await open(navigator, 'resetTo', {
    screen: MAIN,
    passProps: { routerData: index },
    navigatorStyle: noBar,
  });
}

function openPhone(navigator: Navigator, withHint: boolean, callback: () => void) {
  const verify = () =>
    open(navigator, 'push', {
      screen: 'views.FirebasePhoneView',
      title: Strings.verify,
      passProps: { isForceVerified: true, callback },
      backButtonHidden: true,
      overrideBackPress: true,
    });
  if (!withHint) return verify();
  return open(navigator, 'push', {
    screen: 'views.KoreaPhoneHintView',
    passProps: { login: verify },
    ...closesItself,
  });
}

/** Tells it again after the contact form, since nothing else is open to a banned member. */
async function tellBanned(navigator: Navigator) {
  (await catalog()).acoountSoftBannedDialog(navigator);
  let hasLeft = false;
  const subscription = navigator.listen(({ type }) => {
    hasLeft ||= type === 'willDisappear';
    if (type !== 'didAppear' || !hasLeft) return;
    subscription.remove();
    void tellBanned(navigator);
  });
}
