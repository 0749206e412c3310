/*
 * Pushes the screens that the clan screen links to. The link to the chat also reads the room from
 * the shared clan record and writes the unread count back to it.
 */
import { Strings } from '@/i18n/Strings';
import { ModelMapper } from '@/models/ModelMapper';
import { Room } from '@/models/Room';
import type { Navigator } from '@/platform/navigator/types';
import { guidePage } from './clanRules';
import { changeOwnClan, getOwnClan } from './ownClan';

/* The clan screen's links. */

export const openRankings = (navigator: Navigator) =>
  navigator.push({
    screen: 'views.LeaderboardView',
    title: Strings.leaderboardView_title,
    passProps: { viewFrom: 'clan' },
    navigatorStyle: { navBarNoBorder: true },
  });

export const openGuide = (navigator: Navigator) =>
  navigator.push({
    screen: 'views.BrowserView',
    title: Strings.clanViewDesc,
    passProps: { url: guidePage() },
  });

export function openChat(navigator: Navigator): void {
  const room = ModelMapper(getOwnClan().clan?.groupRoom, Room);
  if (!room?.id) return;
  navigator.push({
    screen: 'views.ChatroomViewV2',
    passProps: { viewFrom: 'clan', roomId: room.id, roomCall: room, isGroupRoom: true },
  });
  // This counts as a newer change, so an unread count asked for earlier is dropped when its answer
  // arrives late.
  changeOwnClan({ unreadCount: 0 });
}
