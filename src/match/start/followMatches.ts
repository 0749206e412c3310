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

/** The parts of `MatchManager` that the main screen uses. */
export interface Matching {
  /** Opens the match, after a question when the member is busy with something else. */
  enterMatch(mate: Mate, isBusy: boolean, navigator: Navigator): void;
  /** Looks for another partner of the same kind. */
  retry(): void;
  isBGWaiting(): boolean;
  /** The match has ended, or could not be shown. */
  happen(step: 'over'): void;
}

/** The longest wait for a partner's nickname. */
const NAME_SECONDS = 3;

/** The nickname, where members meet under invented ones. Other matches don't wait for it. */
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

/** Opens the match from any screen, and shows how the search goes on. */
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
