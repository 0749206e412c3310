import { ApiClient } from '@/api/ApiClient';
import { tellUntilAccepted } from '@/api/tellSurely';
import { createStore } from '@/core/createStore';
import { EventBus } from '@/core/EventBus';
import { TooFewCans } from '@/core/payOnce';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import { forgetAtLogout } from '@/core/session/forget';
import { keepLiveRoom, liveRoom, takeRoomStep } from '@/core/session/liveRoom';
import { EventTracker } from '@/core/tracking/EventTracker';
import { FootprintLogger } from '@/core/tracking/FootprintLogger';
import { CallEngine } from '@/media/calling/CallEngine';
import type { Navigator } from '@/platform/navigator/types';
import { setKeepScreenOn } from '@/platform/screen';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { RTMManager } from '@/realtime/RTMManager';
import { isOnAir } from '@/realtime/room/isOnAir';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { hasRoom } from '../rooms';
import { endPeepMode } from './peepMode';
import { type LiveRoom, RoomCore, type RoomEntry } from './Room';
import { keepToken } from './roles';
import { type Access, checkCans, giveBack, listenTo, openStream } from './state/access';
import { furnish } from './state/furnish';
import { enterVoice, leaveVoice } from './state/voice';

/** Why a host's stream ended by itself. */
export type CloseType =
  'close_by_app_mic_permission_turn_off' | 'close_by_app_mic_turn_off' | 'close_by_app_asleep';

type Parts = { [part: string]: (room: LiveRoom) => unknown };

const client = ApiClient.sharedInstance();
const database = FirebaseManager.sharedInstance();
const current = createStore<LiveRoom | undefined>(undefined);
const newest = createStore<LiveRoom | undefined>(undefined);
let parts: Parts = {};

const isCurrent = (room: LiveRoom) => current.get() === room && room.isOpen;

const isSameRoom = ({ host, about }: LiveRoom, { user }: RoomEntry) => {
  const { roomHistoryId, roomName } = about.get();
  return (
    sameId(host.id, user.id) &&
    sameId(roomHistoryId, user.peepRoomHistoryId) &&
    roomName === user.peepRoomName
  );
};

function make(entry: RoomEntry, navigator: Navigator): LiveRoom {
  const room = new RoomCore(entry, navigator) as LiveRoom;
  for (const [part, create] of Object.entries(parts)) Object.assign(room, { [part]: create(room) });
  room.hear({ CloseAgoraChannel: () => makeWay(room) });
  current.set(room);
  newest.set(room);
  return room;
}

async function enter(room: LiveRoom, { token, ...access }: Access): Promise<void> {
  const { isHost, host } = room;
  const { shareId, rtmConfig, roomHistoryId, roomName, regionId, projectId, ...rest } = access;
  room.about.change({ ...rest, roomHistoryId, roomName, regionId, projectId });
  database.startRadio(roomHistoryId, isHost, host.id, regionId);
  quietly(() => RTMManager.sharedInstance().joinChannel({ roomHistoryId }));
  if (isHost) furnish(room, access);
  if (token) keepToken(room);
  setKeepScreenOn(true);
  // Whoever only listens opens the microphone with a seat, and not before.
  if (!isHost) CallEngine.sharedInstance().mute(true);
  await enterVoice({ roomName, projectId, token }, isHost);
  if (!isCurrent(room)) return;
  takeRoomStep('enter');
  room.about.change({ phase: 'open' });
  if (!isHost) FootprintLogger.logEvent('EnterLive', String(host.id));
}

async function begin(room: LiveRoom): Promise<void> {
  // The list was old: the host has gone.
  if (!room.isHost && !hasRoom(room.host)) return RadioManager.hangup();
  try {
    const access = await (room.isHost ? openStream(room) : listenTo(room));
    // Whoever has gone on meanwhile is not here any more.
    if (isCurrent(room)) await enter(room, access);
    else giveBack(room, access);
  } catch (error) {
    if (isCurrent(room)) refuse(room, error);
  }
}

/** The member has not come in: nothing of the room stays, and they learn why. */
function refuse(room: LiveRoom, error: unknown): void {
  // From here a swipe leads back, or on; and a bubble has no screen.
  const isShown = liveRoom.get().phase !== 'minimized' && !room.entry.isNext;
  const close = () => isShown && room.navigator.close();
  giveBack(room, room.about.get());
  if (room.isHost) quietly(() => client.toggleStream(false));
  depart(room, 'refused');
  if (error instanceof TooFewCans) {
    void catalog().then((dialogs) => dialogs.angelRadioNoCansDialog(error.price, room.navigator));
    close();
  } else Alerts.failure(error, close);
}

/** Everything on this device that belongs to the visit ends. The service is told by whoever calls. */
function depart(room: LiveRoom, phase: 'refused' | 'ended' | 'over'): void {
  takeRoomStep('leave');
  current.set(undefined);
  end(room);
  room.about.change({ phase });
  void leaveVoice().then(() => liveRoom.get().phase === 'leaving' && takeRoomStep('end'));
}

function end(room: LiveRoom): void {
  const { isHost, host, spentCredit } = room;
  room.close();
  database.leaveRadio(isHost);
  RTMManager.sharedInstance().leaveChannel();
  setKeepScreenOn(false);
  if (!isHost) FootprintLogger.logEvent('LeaveLive', String(host.id));
  if (spentCredit > 0) EventTracker.trackSpentCredit(spentCredit);
}

/** A call, a match or another room needs the voice channel. Whoever speaks here, or has asked to, stays. */
function makeWay(room: LiveRoom): void {
  if (isOnAir()) {
    keepLiveRoom();
    void catalog().then((dialogs) => dialogs.cannotJoinRadioDialog(room.navigator));
    return;
  }
  RadioManager.leave();
}

/**
 * The one owner of the live room that the member is in. Leaving happens here first, and the service is told afterwards;
 * what comes late for a room that was left changes nothing.
 */
export const RadioManager = {
  /** The open room, also while it is minimized. */
  use: current.use,
  get: current.get,
  /** The open room; once it has ended, what was there last. */
  newest: { use: newest.use, get: newest.get },

  /** What every room is made of. */
  setParts(next: Parts): void {
    parts = next;
  },

  /** Goes on with the minimized room if it is this one; otherwise the member leaves it and comes to this one. */
  open(entry: RoomEntry, navigator: Navigator): void {
    const open = current.get();
    takeRoomStep('join', entry.user.id);
    if (open && !entry.isHost && isSameRoom(open, entry)) void resume(open, navigator);
    else come(entry, navigator);
  },

  /** Another room on the same screen. */
  moveTo(entry: RoomEntry, navigator: Navigator): void {
    // The screen may have stayed open after its room had ended.
    if (!takeRoomStep('move', entry.user.id)) takeRoomStep('join', entry.user.id);
    come({ ...entry, isNext: true }, navigator);
  },

  minimize(): void {
    if (takeRoomStep('minimize')) database.minimizeRadio();
  },

  leave(): void {
    const room = current.get();
    if (!room) return;
    const isShown = liveRoom.get().phase !== 'minimized';
    giveBack(room, room.about.get());
    depart(room, 'ended');
    if (isShown) room.navigator.close();
  },

  /** The host has left, or had to. Everybody stays with a picture of what was. */
  hangup(): void {
    const room = current.get();
    if (!room) return;
    if (room.isHost) CallEngine.sharedInstance().mute(true);
    else giveBack(room, room.about.get());
    depart(room, room.isHost ? 'over' : 'ended');
    // The lists still show the room.
    if (room.host.id !== undefined) EventBus.emit('RadioListRefresh', room.host.id);
    room.entry.refetchStreamerList?.();
  },

  /** The host ends the stream: whatever the service says, nobody hears them any more. */
  end(closeType?: CloseType): void {
    const room = current.get();
    if (!room?.isHost) return;
    const { roomHistoryId } = room.about.get();
    CallEngine.sharedInstance().mute(true);
    depart(room, 'over');
    quietly(endPeepMode);
    if (roomHistoryId === undefined) return;
    tellUntilAccepted(() =>
      client.endStream({ room_history_id: roomHistoryId, close_type: closeType }),
    ).catch(Alerts.failure);
  },
};

function come(entry: RoomEntry, navigator: Navigator): void {
  const last = current.get();
  if (last) {
    end(last);
    giveBack(last, last.about.get());
  }
  void begin(make(entry, navigator));
}

async function resume(room: LiveRoom, navigator: Navigator): Promise<void> {
  room.navigator = navigator;
  try {
    await checkCans(room);
  } catch (error) {
    if (isCurrent(room)) refuse(room, error);
    return;
  }
  if (!isCurrent(room)) return;
  takeRoomStep('enter');
  database.startRadioWithRoleback();
}

forgetAtLogout(() => {
  const room = current.get();
  if (room) giveBack(room, room.about.get());
  if (room) depart(room, 'ended');
  newest.set(undefined);
});
