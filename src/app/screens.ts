/*
 * Joins the features' maps of screen names and loaders into one table and hands it to the
 * navigator. The same join is made twice: once for types, where the features' interfaces are
 * merged into the navigator's Screens, and once for values, where their loader objects are spread
 * into allScreens. The two lists have to be kept in step, so a new feature needs a line in both.
 * At run time registerScreens walks the table and registers one loader for each name.
 */
import { type AuthScreens, authScreens } from '@/auth/screens';
import { type CallScreens, callScreens } from '@/call/screens';
import { type ClanScreens, clanScreens } from '@/clans/screens';
import { reportFailure } from '@/core/tracking/reportFailure';
import { type DecorationsScreens, decorationsScreens } from '@/decorations/screens';
import { type DiscoverScreens, discoverScreens } from '@/discover/screens';
import { type DivinationScreens, divinationScreens } from '@/divination/screens';
import { type EarningsScreens, earningsScreens } from '@/earnings/screens';
import { type EventScreens, eventScreens } from '@/events/screens';
import { type ForumScreens, forumScreens } from '@/forum/screens';
import { type LevelsScreens, levelsScreens } from '@/levels/screens';
import { type LiveScreens, liveScreens } from '@/live/screens';
import { type LobbyScreens, lobbyScreens } from '@/lobby/screens';
import { type MainScreens, mainScreens } from '@/main/screens';
import { type MatchScreens, matchScreens } from '@/match/screens';
import { type MessengerScreens, messengerScreens } from '@/messenger/screens';
import { type PicksScreens, picksScreens } from '@/picks/screens';
import { setStandIns } from '@/platform/navigator/Boundary';
import { register } from '@/platform/navigator/navigator';
import type { ScreenLoaders, ScreenName } from '@/platform/navigator/types';
import { type ProfileScreens, profileScreens } from '@/profile/screens';
import { type PurchaseScreens, purchaseScreens } from '@/purchase/screens';
import { type RankingsScreens, rankingsScreens } from '@/rankings/screens';
import { type RewardsScreens, rewardsScreens } from '@/rewards/screens';
import { type StarScreens, starScreens } from '@/star/screens';
import { FailedPart } from '@/ui/FailedPart';
import { PendingPart } from '@/ui/PendingPart';
import { type UiScreens, uiScreens } from '@/ui/screens';
import OrlemReact from './OrlemReact';
import type { Asked } from './startRoot';

/** The app's own screens. */
interface AppScreens {
  'views.Main': { asked?: Asked };
}

/**
 * A loader resolves to an object with a `default` member, the shape that a dynamic import gives.
 * OrlemReact is already imported above, so this promise only wraps it and fetches nothing.
 */
const appScreens: ScreenLoaders<AppScreens> = {
  // Needed at once: a file of its own would only cost another way to the server.
  'views.Main': async () => ({ default: OrlemReact }),
};

/**
 * Declaration merging: this adds to the Screens interface that lives in the navigator's types, so
 * the navigator can know the names without importing a feature. The path has to lead to that same
 * module.
 */
declare module '@/platform/navigator/types' {
  // The body is empty because the members come from the interfaces it extends. Two features that
  // declare the same name with different props fail to compile here; with identical props they
  // pass, and in allScreens the later spread then wins.
  interface Screens
    extends AppScreens,
      AuthScreens,
      CallScreens,
      ClanScreens,
      DecorationsScreens,
      DiscoverScreens,
      DivinationScreens,
      EarningsScreens,
      EventScreens,
      ForumScreens,
      LevelsScreens,
      LiveScreens,
      LobbyScreens,
      MainScreens,
      MatchScreens,
      MessengerScreens,
      PicksScreens,
      ProfileScreens,
      PurchaseScreens,
      RankingsScreens,
      RewardsScreens,
      StarScreens,
      UiScreens {}
}

/** The features' lists are joined here and nowhere else. */
export const allScreens = {
  ...appScreens,
  ...authScreens,
  ...callScreens,
  ...clanScreens,
  ...decorationsScreens,
  ...discoverScreens,
  ...divinationScreens,
  ...earningsScreens,
  ...eventScreens,
  ...forumScreens,
  ...levelsScreens,
  ...liveScreens,
  ...lobbyScreens,
  ...mainScreens,
  ...matchScreens,
  ...messengerScreens,
  ...picksScreens,
  ...profileScreens,
  ...purchaseScreens,
  ...rankingsScreens,
  ...rewardsScreens,
  ...starScreens,
  ...uiScreens,
};

/** Binds every screen's name to its code. */
export function registerScreens() {
  setStandIns({ Pending: PendingPart, Failed: FailedPart, report: reportFailure });
  // Object.entries gives its keys as plain strings, hence the cast. It also switches the check
  // off: a name that is in allScreens but not in Screens is registered without a compile error.
  for (const [name, loader] of Object.entries(allScreens)) register(name as ScreenName, loader);
}
