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
  /** Checked again before the room opens. */
  isWanted: () => boolean;
}

/*
 * All functions that open the live-room screen. It compares the room with the last one itself.
 */

/** Minimizes the room if another screen opens while it loads. */
let shrinking: Subscription | undefined;

function show(navigator: Navigator, entry: RoomEntry) {
  showModalDetect(navigator, {
    screen: 'views.AngelRadioView',
    passProps: entry,
    navigatorStyle: { navBarHidden: true, disabledBackGesture: true },
    overrideBackPress: true,
    // An older one, for example of an ended room, would show the new room, too.
    isSingle: true,
    onClosed() {
      shrinking?.remove();
      expectRoom(false);
    },
  });
  const screen = topNavigator();
  expectRoom(true);
  // After a second press the first listener would stay without this.
  shrinking?.remove();
  shrinking = EventBus.addListener('ShrinkLiveRoom', () => {
    if (hasNextRoom() && !entry.isHost) void openSmall(entry, screen);
  });
}

/** Joins the room in its bubble when the member opens something else before its screen has loaded. */
async function openSmall(entry: RoomEntry, screen: Navigator): Promise<void> {
  screen.close();
  await loadScreen('views.AngelRadioView');
  const { RadioManager } = await import('./room/RadioManager');
  // Another room was opened meanwhile.
  if (isLiveRoomShown()) return;
  RadioManager.open(entry, screen);
  RadioManager.minimize();
}

/** Whether the member may join a room. During a call, a match or their own speech here, a dialog tells why not. */
export function mayJoinRoom(navigator: Navigator): boolean {
  const isFree = isVoiceFree() && !(isLiveRoomShown() && isOnAir());
  if (!isFree) void catalog().then((dialogs) => dialogs.cannotJoinRadioDialog(navigator));
  return isFree;
}

const isShown = ({ id }: User) => isLiveRoomShown() && sameId(liveRoom.get().hostId, id);

const mayOpen = (navigator: Navigator, host: User) => !isShown(host) && mayJoinRoom(navigator);

/** Opens a host's room, and leaves any other one first. */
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

/** The member's last live room, if it can go on. The service also tells of one that can't, without its name. */
export async function lastRoom(): Promise<Id | undefined> {
  const last = await ApiClient.sharedInstance().fetchBroadcastingStatus();
  return last?.peepRoomName ? last.peepRoomHistoryId : undefined;
}

/**
 * A new room ends the last one for everybody in it, also one that the member hosts on another phone. Where one still runs,
 * they choose which is to go on; another dialog may come before they have.
 */
async function chooseRoom({
  navigator,
  isWanted,
}: Pick<Broadcast, 'navigator' | 'isWanted'>): Promise<'new' | 'last' | undefined> {
  const roomHistoryId = await lastRoom().catch(() => undefined);
  if (roomHistoryId === undefined) return 'new';
  const { restoreBroadcastingDialog } = await catalog();
  if (!isWanted()) return undefined;
  return new Promise((resolve) => {
    restoreBroadcastingDialog({
      navigator,
      type: 'new_stream',
      restoreAction() {
        restoreAngelRadio({ navigator, roomHistoryId });
        resolve('last');
      },
      cancelAction: () => resolve('new'),
    }).setReplacedCallback(() => resolve(undefined));
  });
}

/**
 * Puts the member on air. Answers whether the room opens. If the member has left meanwhile, the service is told to end
 * the stream, without a notice.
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
  const chosen = await chooseRoom({ navigator, isWanted });
  if (chosen !== 'new' || !isWanted()) return chosen === 'last';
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

/** Reopens the member's own broadcast after a crash. */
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
