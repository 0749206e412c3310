import { ApiClient } from '@/api/ApiClient';
import { EventBus, type Subscription } from '@/core/EventBus';
import { showModalDetect } from '@/core/navigation';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import {
  expectRoom,
  hasNextRoom,
  isLiveRoomShown,
  isVoiceFree,
  liveRoom,
} from '@/core/session/liveRoom';
import { type Id, session } from '@/core/session/state';
import { User } from '@/models/User';
import { topNavigator } from '@/platform/navigator/navigator';
import { loadScreen, prepareScreen } from '@/platform/navigator/screenCode';
import type { Navigator } from '@/platform/navigator/types';
import { isOnAir } from '@/realtime/room/isOnAir';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import type { RoomEntry } from './room/Room';

interface SwipedRooms extends Omit<RoomEntry, 'user'> {
  navigator: Navigator;
  user?: User;
}

interface Broadcast extends Omit<RoomEntry, 'user'> {
  navigator: Navigator;
  topic?: string;
  category: Id;
  /** Asked again before the room opens. */
  isWanted: () => boolean;
}

/*
 * The ways into the one live-room screen. Whether the room is another than the last, the screen finds out by itself.
 */

/** Hears what else opens while the latest room's screen is being loaded. */
let shrinking: Subscription | undefined;

function show(navigator: Navigator, entry: RoomEntry) {
  showModalDetect(navigator, {
    screen: 'views.AngelRadioView',
    passProps: entry,
    navigatorStyle: { navBarHidden: true, disabledBackGesture: true },
    overrideBackPress: true,
    // An older one, such as that of a room that has ended, would show the new room, too.
    isSingle: true,
    onClosed() {
      shrinking?.remove();
      expectRoom(false);
    },
  });
  const screen = topNavigator();
  expectRoom(true);
  // A second press opens no other screen, whose end would remove the first listener.
  shrinking?.remove();
  shrinking = EventBus.addListener('ShrinkLiveRoom', () => {
    if (hasNextRoom() && !entry.isHost) void openSmall(entry, screen);
  });
}

/** Whoever goes elsewhere before the room's screen has come hears the room all the same, and finds it in its bubble. */
async function openSmall(entry: RoomEntry, screen: Navigator): Promise<void> {
  screen.close();
  await loadScreen('views.AngelRadioView');
  const { RadioManager } = await import('./room/RadioManager');
  // Another one has been opened meanwhile.
  if (isLiveRoomShown()) return;
  RadioManager.open(entry, screen);
  RadioManager.minimize();
}

/** Two voices at once are one too many: whoever is in a call or a match, or speaks in a live room, is told so. */
export function mayJoinRoom(navigator: Navigator): boolean {
  const isFree = isVoiceFree() && !(isLiveRoomShown() && isOnAir());
  if (!isFree) void catalog().then((dialogs) => dialogs.cannotJoinRadioDialog(navigator));
  return isFree;
}

const isShown = ({ id }: User) => isLiveRoomShown() && sameId(liveRoom.get().hostId, id);

const mayOpen = (navigator: Navigator, host: User) => !isShown(host) && mayJoinRoom(navigator);

/** Leaves the room that the member is in, unless it is this one. */
export function joinAngelRadio(
  user: User,
  navigator: Navigator,
  options: Pick<RoomEntry, 'isRestore'> = {},
): void {
  if (mayOpen(navigator, user)) show(navigator, { user, ...options });
}

export function joinEnableSwipeAngelRadio({ navigator, ...rooms }: SwipedRooms): void {
  const { radioRooms = [], entryIndex = 0 } = rooms;
  const user = rooms.user ?? radioRooms[entryIndex];
  if (user && mayOpen(navigator, user)) show(navigator, { ...rooms, user, entryIndex });
}

const ownUser = () => session.user ?? new User();

/**
 * Puts the member on air. Answers whether the room opens. Nobody hosts who has turned away meanwhile: the
 * service is told so, and the member hears no more of it.
 */
export async function hostAngelRadio({
  navigator,
  topic,
  category,
  isWanted,
  ...room
}: Broadcast): Promise<boolean> {
  if (!mayJoinRoom(navigator)) return false;
  prepareScreen('views.AngelRadioView');
  const client = ApiClient.sharedInstance();
  const giveBack = () => quietly(() => client.toggleStream(false));
  try {
    const { success } = await client.toggleStream(true);
    if (!success) {
      const dialogs = await catalog();
      if (isWanted()) dialogs.createLiveRoomFail(navigator);
      return false;
    }
    await client.setStreamOrAngelCategory({ category });
  } catch (error) {
    giveBack();
    if (isWanted()) Alerts.failure(error);
    return false;
  }
  if (isWanted() && mayJoinRoom(navigator)) {
    show(navigator, { ...room, user: ownUser(), isHost: true, roomTopic: topic });
    return true;
  }
  giveBack();
  return false;
}

/** Back to a broadcast of the member's own that did not end properly. */
export function restoreAngelRadio({
  navigator,
  roomHistoryId,
}: {
  navigator: Navigator;
  roomHistoryId: Id;
}): void {
  if (mayOpen(navigator, ownUser()))
    show(navigator, { user: ownUser(), isHost: true, isRestore: true, roomHistoryId });
}
