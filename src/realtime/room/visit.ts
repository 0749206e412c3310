import { blocked } from '@/core/blocked';
import { EventBus } from '@/core/EventBus';
import type { Id } from '@/core/session/state';
import { liveDatabase } from '../database/databases';
import { type Place, SERVER_TIME } from '../database/Place';
import { showPresence } from '../database/showPresence';
import { listenToDecorations } from '../decorations/listenToDecorations';
import { countIn, countOut } from './counting';
import { listenToMessages } from './listenToMessages';
import { OpenRoom, openRoom, roomNode, setOpenRoom } from './OpenRoom';
import type { ReadChild } from './RoomNode';
import { readRoom } from './readRoom';
import { always, ofMembers, ofOpponent, onEntry, whileOpen } from './rules';
import { listenToBarred, listenToShared } from './sharedListeners';
import { type Seen, tellAgain, tellNews } from './tellNews';
import { forgetAnnouncements, getStreamingAnnouncement } from './welcome';

declare module '@/core/EventBus' {
  interface Events {
    /** Whether the open live room is connected. */
    RadioRoomConnection: boolean;
  }
}

/** Enters a live room: the member counts as a listener, and changes are reported until the room is left. */
export function startRadio(id: Id, isHost = false, hostId?: Id, region?: number): void {
  const last = openRoom();
  if (last) leaveRadio(last.isHost);
  const room = new OpenRoom(id, isHost, hostId, region);
  setOpenRoom(room);
  listenToBarred(room);
  room.counted = countIn(room);
  if (isHost) updateRadioHostOnlineState(id);
  getStreamingAnnouncement();
  // First, so that no message is missed once the room is open.
  listenToMessages(room);
  listenToNode(room);
  room.listeners.attach(
    'connection',
    liveDatabase
      .child('.info/connected')
      .listen((isThere) => EventBus.emit('RadioRoomConnection', Boolean(isThere))),
  );
  listenToShared(room, { isResumed: false });
  listenToDecorations(room);
}

/** Messages have their own listeners, and the service counts the members. */
const growing = ['broadcast_messages', 'concurent_user_id', 'messages', 'messages_v2'];
const watchRoom = (node: Place, heard: (read: ReadChild) => void) =>
  node.watch((read) => heard(readRoom(read)), growing);

function listenToNode(room: OpenRoom) {
  const { node, listeners, seen } = room;
  listeners.attach(
    'node',
    watchRoom(node, (read) => {
      room.latest = read;
      tellNews([...onEntry, ...always], seen, read, room);
      if (!room.isMinimized) tellNews(whileOpen, seen, read, room);
    }),
  );
  const stop = blocked.watch(() => {
    const { latest, isMinimized } = room;
    if (latest && !isMinimized) tellAgain(ofMembers, seen, latest, room);
  });
  listeners.attach('blocked', () => void stop());
}

/** Keeps the room open without its screen: only messages, listeners and video are reported. */
export function minimizeRadio(): void {
  const room = openRoom();
  if (!room) return;
  room.isMinimized = true;
  room.listeners.detach('barred');
}

/** Shows the minimized room again. All values are reported again for the new screen. */
export function startRadioWithRoleback(): void {
  const room = openRoom();
  if (!room) return;
  room.isMinimized = false;
  listenToBarred(room);
  getStreamingAnnouncement();
  EventBus.emit('RadioRoomUsers', undefined);
  const { latest, seen } = room;
  if (latest) {
    tellAgain([...always, ...whileOpen], seen, latest, room);
    const panel = latest('panel_background_image');
    EventBus.emit('RadioRoomPanelBackground', typeof panel === 'object' ? panel.url : panel);
  }
  listenToShared(room, { isResumed: true });
  listenToDecorations(room);
}

/** Leaves the open room. If the member is the host, it ends for everybody. */
export function leaveRadio(isHost = false): void {
  const room = openRoom();
  forgetAnnouncements();
  if (!room) return;
  setOpenRoom(undefined);
  room.listeners.clear();
  countOut(room);
  if (isHost) hostLeaveRadioRoom(room.id);
}

/** Ends a room of the member's, even one from before a restart of the app. */
export function hostLeaveRadioRoom(id: Id): void {
  roomNode(id).child('host_left').set(true);
}

/** Reports the host's presence to the room. */
export function updateRadioHostOnlineState(id: Id): void {
  const state = roomNode(id).child('online_state');
  openRoom()?.listeners.attach(
    'online state',
    showPresence(liveDatabase, state.child('online'), () => {
      state.setOnDrop({ online: false, offline_timestamp: SERVER_TIME });
      state.set({ online: true });
    }),
  );
}

const hostIn = (id: Id) => roomNode(id).child('online_state', 'online');
/** Whether a phone hosts the room now. */
export const isHosted = async (id: Id) => (await hostIn(id).read()) === true;
/** Reacts when no phone hosts the room any more. Returns how to stop. */
export const onHostGone = (id: Id, react: () => void) =>
  hostIn(id).listen((isThere) => isThere !== true && react());

/** Follows the opponent's room, one at a time. */
export function startPKOtherRadioRoom(id: Id): void {
  const room = openRoom();
  if (!room) return;
  const seen: Seen = new Map();
  room.listeners.attach(
    'opponent',
    watchRoom(roomNode(id), (read) => tellNews(ofOpponent, seen, read, room)),
  );
}

export const endPKOtherRadioRoom = () => openRoom()?.listeners.detach('opponent');
