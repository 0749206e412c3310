import { ApiClient } from '@/api/ApiClient';
import { rejectAfter } from '@/api/rejectAfter';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { selectedTab } from '@/core/mainScreen/mainTabs';
import { closesItself } from '@/core/navigation';
import { isInLiveRoom } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Mate } from '@/models/Mate';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { type MatchReactions, react } from '../state/matchSteps';
import { hideWaitingView, showWaitingView } from '../state/waitingView';

/** What the main screen asks of whoever finds partners. */
export interface Matching {
  /** Opens the match, after a question when the member is busy with something else. */
  enterMatch(mate: Mate, isBusy: boolean, navigator: Navigator): void;
  /** Looks for another partner of the same kind. */
  retry(): void;
  isBGWaiting(): boolean;
  /** The match has ended, or could not be shown. */
  happen(step: 'over'): void;
}

/** A found partner does not wait longer for a name. */
const NAME_SECONDS = 3;

/** Where members meet under names that are made up. Nobody else's match waits for one. */
async function nicknameOf({ id }: Mate): Promise<string> {
  if (!session.user?.enableMatchRandomNickname) return '';
  try {
    const reply = await rejectAfter(
      NAME_SECONDS,
      ApiClient.sharedInstance().fetchRandomNickname(id ?? ''),
    );
    return reply.name ?? '';
  } catch {
    return '';
  }
}

/** Brings the member from wherever they are in the app to their match, and shows how the search goes on. */
export function followMatches(screen: MainScreen, matching: Matching): void {
  const { navigator } = screen;

  async function enter(mate: Mate) {
    navigator.dismissInAppNotification();
    const isBusy = selectedTab() !== 'match' || isInLiveRoom();
    const randomNickname = await nicknameOf(mate);
    if (mate.user) Object.assign(mate.user, { randomNickname });
    matching.enterMatch(mate, isBusy, navigator);
  }

  const reactions: MatchReactions = {
    onMatchSuccess: enter,
    onMatchSuccessRestore: (mate) => matching.enterMatch(mate, false, navigator),
    onPlaceLost: async () =>
      (await catalog()).leaveSeekingBackground(
        navigator,
        Boolean(session.user?.backgroundWaitingConfig?.enabled),
      ),
    onMatchStart: () => (matching.isBGWaiting() ? hideWaitingView() : showWaitingView()),
    onCoinNotSufficient: async () => (await catalog()).dailyLimitUpgrade(navigator),
    onGenderCoinNotSufficient: async () => (await catalog()).genderPurchase(navigator),
    onFakeMatchSuccess: (mate) =>
      navigator.push({
        screen: 'views.FakeMatchView',
        passProps: { mate },
        ...closesItself,
        backButtonHidden: true,
        onClosed: () => matching.happen('over'),
      }),
    onMatchLeftRestore: async () =>
      (await catalog()).matchLeftDialog(() => matching.retry(), navigator),
    onSMSVerification: async () =>
      (await catalog()).matchSMSVerificationDialog(
        navigator,
        Strings.matchSMSVerificationDialog_title,
        Strings.matchSMSVerificationDialog_desc,
      ),
  };

  screen.listen('MatchManager', (news) => react(reactions, news));
}
