/*
 * Describes the tiles of the discover page as data: what each looks like, whom it is for and what
 * a press opens. `tilesFor` picks those that fit a member, and the page then calls `open` with a
 * `Place`, which carries the navigator, the click tracking and the state of the clan draw. Some
 * conditions depend on the session as well as on the member.
 */
import { getAvailableGames } from '@/core/config/games';
import { closesItself } from '@/core/navigation';
import { quietly } from '@/core/quietly';
import { renewUser } from '@/core/renewUser';
import { isInKR, isInTW, isZHLanguage } from '@/core/session/languages';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { RandomTextChatBtn } from '@/core/tracking/ButtonNames';
import { openGamePanel } from '@/games/openGamePanel';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import type { PictureName } from '@/ui/images';

/** Where a tile is pressed. */
interface Place {
  navigator: Navigator;
  buttonClickEvent: (name: string) => void;
  /**
   * Has the shape that `useClanDraw` returns.
   */
  clanDraw: { isWaiting: boolean; look: () => void };
}

export interface Tile {
  id: string;
  ground: PictureName;
  icon: PictureName;
  /**
   * A function, so the text is read from `Strings` when it is asked for and not once when the
   * module loads.
   */
  title: () => string;
  /**
   * Undefined counts as no, so a member whose config is missing doesn't get the tile.
   */
  isFor: (me: User) => boolean | undefined;
  open: (place: Place) => void;
}

/** Everything that can be reached from the page, in its order. */
const tiles: readonly Tile[] = [
  {
    id: 'forum',
    ground: 'discover_forum_background',
    icon: 'discover_forum_icon',
    title: () => Strings.mainViewTitleForum,
    isFor: ({ forumConfig }) => forumConfig?.enabled,
    open: ({ navigator }) =>
      navigator.push({
        screen: 'views.ForumListView',
        title: Strings.mainViewTitleForum,
        navigatorStyle: { navBarHidden: true },
        backButtonHidden: true,
        overrideBackPress: true,
      }),
  },
  {
    id: 'clan',
    ground: 'discover_clan_background',
    icon: 'discover_clan_icon',
    title: () => Strings.discoverViewClanTitle,
    isFor: ({ groupConfig }) => groupConfig?.enabled,
    // The clan page gets the value of `isWaiting` at the moment of the press, and `look` to ask
    // for it anew.
    open: ({ navigator, clanDraw }) =>
      navigator.push({
        screen: 'views.ClanView',
        title: Strings.discoverViewClanTitle,
        passProps: {
          hasClanRedDot: clanDraw.isWaiting,
          refetchClanGechaUnreadStatus: clanDraw.look,
        },
        navigatorStyle: { navBarHidden: true },
        backButtonHidden: true,
        overrideBackPress: true,
      }),
  },
  {
    id: 'randomTextChat',
    ground: 'discover_randomTextChat_background',
    icon: 'discover_randomTextChat_icon',
    title: () => Strings.randomTextChatTitle1,
    isFor: ({ textMatchConfig }) => textMatchConfig?.enabled,
    // The one tile that reports its press, which it does before the new screen is pushed.
    open({ navigator, buttonClickEvent }) {
      buttonClickEvent(RandomTextChatBtn.ClickRandomTextChatBtnFromDiscover);
      navigator.push({
        screen: 'views.RandomTextChatView',
        title: Strings.randomTextChatTitle1,
        backButtonHidden: true,
        ...closesItself,
      });
    },
  },
  {
    id: 'mostPopular',
    ground: 'discover_mostpop_background',
    icon: 'discover_popular_icon',
    title: () => Strings.discover_mostPopular,
    // Both must hold: the flag on the member has no effect outside the region.
    isFor: (me) => isInTW() && me.enableMostPopularAngelsOnDiscoverTab,
    open: ({ navigator }) =>
      navigator.push({
        screen: 'views.ListView',
        title: Strings.discover_mostPopular,
        passProps: { type: 'MostPopular' },
      }),
  },
  {
    id: 'streamerRecommend',
    ground: 'discover_streamerRecommend_background',
    icon: 'discover_streamerRecommend_icon',
    title: () => Strings.streamerRecommendTitle,
    // Depends on the language and not on the country, unlike the tile before it.
    isFor: (me) => isZHLanguage() && me.enabledPopularityStreamersOnDiscoverTab?.enabled,
    open: ({ navigator }) =>
      navigator.push({
        screen: 'views.ListView',
        title: Strings.streamerRecommendTitle,
        passProps: { type: 'StreamerRecommend' },
      }),
  },
  {
    id: 'gameLobby',
    ground: 'discover_gameLobby_background',
    icon: 'discover_gameLobby_icon',
    title: () => Strings.angelRadioView_panelTitle,
    // Needs a fitting region, a version that is not in review and at least one game. A member in
    // Korea therefore gets this tile but not `mostPopular`, and one in the United States gets
    // neither.
    isFor: () =>
      (isInTW() || isInKR()) && !session.isValidVersionInReview && getAvailableGames().length > 0,
    // Opens a panel and leaves the navigator unused.
    open: () => openGamePanel(),
  },
  {
    id: 'pearlGacha',
    ground: 'discover_pearlGacha_background',
    icon: 'discover_pearlGacha_icon',
    title: () => Strings.discover_pearlGacha,
    isFor: ({ pearlGachaConfig }) => pearlGachaConfig?.enabled,
    open: ({ navigator }) =>
      navigator.push({
        screen: 'views.BrowserView',
        title: Strings.discover_pearlGacha,
        passProps: {
          url: settings.PEARL_GACHA_URL,
          title: Strings.discover_pearlGacha,
          // Handed to the browser page so that the user can be loaded again after the visit.
          onFinish: () => quietly(renewUser),
        },
      }),
  },
  {
    id: 'voiceRoom',
    ground: 'discover_voiceRoom_background',
    icon: 'discover_voiceRoom_icon',
    title: () => Strings.voiceRoom,
    // Holds for everybody, so `tilesFor` never returns an empty list.
    isFor: () => true,
    open: ({ navigator }) =>
      navigator.push({ screen: 'views.VoiceRoomView', title: Strings.voiceRoom }),
  },
];

/**
 * Keeps the order of `tiles`. The result can change with the session while `me` stays the same, so
 * it has to be worked out again then.
 */
export const tilesFor = (me: User): Tile[] => tiles.filter(({ isFor }) => isFor(me));
