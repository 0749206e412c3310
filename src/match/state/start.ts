/*
 * Turns a press of the start button into a search, or into the dialog or screen that stands in its
 * way. A press passes through the microphone permission, the checks in `start` and the choice in
 * `choosePartner` to `search`, which hands the type to `MatchManager`. Conditions come from
 * `session.user`; without a user, nothing starts. Group matches go from the permission straight to
 * the manager.
 */
import { ApiClient } from '@/api/ApiClient';
import { rejectAfter } from '@/api/rejectAfter';
import { NativeBridge } from '@/core/NativeBridge';
import { showModalDetect } from '@/core/navigation';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { SocketManager } from '@/realtime/SocketManager';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import { chooseGender } from '../filter/choosePartner';
import { MatchManager } from '../MatchManager';
import { explainRefusal } from './explainRefusal';
import { SeekStatus } from './MatchTabEnums';

/** The match type of the plain start button. */
export const usualType = () => (session.user?.enableMatchIntentFilter ? 'normal_chat' : undefined);

export function startText(): string {
  const { matchButtonTitle, enableMatchIntentFilter } = session.user ?? {};
  // Without a title from the server the default wins, even if the intent filter is on.
  if (!matchButtonTitle) return Strings.startChat;
  return enableMatchIntentFilter ? Strings.normalChat : matchButtonTitle;
}

/** The dialog about a missing match: the trial's end, or no ticket. */
function refusalOf({ enableMatchTicket, matchTicket, membership, ...me }: User) {
  // The trial's end goes before tickets. With tickets enabled, 0 left and no premium, the ticket
  // dialog is due; with 1 left, none is.
  if (me.matchTimeRestrictionConfig?.enabled) return 'buyMatchTrialPremium';
  const isOut = enableMatchTicket && !matchTicket && !membership?.is_match_premium;
  return isOut ? 'buyMatchTicketPremium' : undefined;
}

function search(navigator: Navigator, type?: string): void {
  const { user } = session;
  if (!user) return;
  // The manager calls back about a refusal, and the dialog is chosen only then. If neither
  // condition applies, nothing is shown.
  MatchManager.shareInstance().start(type, undefined, async () => {
    const refusal = refusalOf(user);
    if (refusal) (await catalog())[refusal](navigator);
  });
}

/** The longest wait after the press. */
const PATIENCE_SECONDS = 5;

async function matchSchool(navigator: Navigator): Promise<void> {
  const school = session.user?.schoolMatchConfig;
  // Without a school address there is nothing to ask, so the member goes on to the campus page. A
  // failed or late answer rejects, and `choosePartner` shows the failure.
  const reply = school?.school_email
    ? await rejectAfter(PATIENCE_SECONDS, ApiClient.sharedInstance().checkSchoolEmailVerify())
    : { verified: false };
  if (reply.verified && school) {
    // Remembered in the session, so the next press skips this check.
    school.match_enabled = true;
    search(navigator, 'school_match');
    return;
  }
  navigator.push({
    screen: 'views.BrowserView',
    title: Strings.partyView_campusCTA,
    passProps: { url: school?.url ?? '' },
  });
}

function choosePartner(navigator: Navigator, type?: string): void {
  const { enabledFilterLimit, gender, schoolMatchConfig } = session.user ?? {};
  if (type === 'school_match' && !schoolMatchConfig?.match_enabled)
    matchSchool(navigator).catch(Alerts.failure);
  else if (enabledFilterLimit && gender) chooseGender(navigator, () => search(navigator, type));
  else search(navigator, type);
}

/** Handles the start button. A missing condition opens its screen, and the member presses again afterwards. */
async function start(navigator: Navigator, type?: string): Promise<void> {
  const { user } = session;
  const manager = MatchManager.shareInstance();
  if (!user) return;
  if (!SocketManager.sharedInstance().isConnected()) {
    explainRefusal(new Error('No connection'));
    return;
  }
  if (user.needVerified('C')) {
    navigator.push({ screen: 'views.AuthenticationView' });
    return;
  }
  if (session.showFirstMatchHint) {
    showModalDetect(navigator, {
      screen: 'views.FirstMatchHintView',
      title: Strings.firstMatchHintView_title,
      navigatorStyle: { disabledBackGesture: true },
      overrideBackPress: true,
      backButtonHidden: true,
    });
    return;
  }
  // During a search the same button stops it. This precedes the dialogs below, which belong to a
  // new search.
  if (manager.getStatus() === SeekStatus.Seeking) {
    manager.stop();
    return;
  }
  session.didShowShareLinkHint = true;
  // Counts a start even if `choosePartner` then opens the campus page or the choice of gender.
  const goOn = () => {
    choosePartner(navigator, type);
    EventTracker.trackEvent('match_click_start');
  };
  if (await user.shouldShowSafeModeDialog()) (await catalog()).safeMode(goOn, navigator);
  else goOn();
}

/** Matches need a microphone. */
const mayTalk = (navigator: Navigator) =>
  NativeBridge.recordPermission(() => PresetDialogs.micDialog(navigator));

/** Completes with whether the member may talk. */
export async function startWithVoice(navigator: Navigator, type?: string): Promise<boolean> {
  const isAllowed = await mayTalk(navigator);
  // Not awaited: the result tells about the microphone, not whether a search began.
  if (isAllowed) start(navigator, type);
  return isAllowed;
}

export async function startGroup(navigator: Navigator): Promise<void> {
  if (await mayTalk(navigator)) MatchManager.shareInstance().joinGroupMatch();
}
