import { ApiClient } from '@/api/ApiClient';
import { rejectAfter } from '@/api/rejectAfter';
import { retryUntilAccepted } from '@/api/retry';
import { isRefusal } from '@/api/ServerError';
import { renewBlocked } from '@/core/blocked';
import { createStore } from '@/core/createStore';
import { EventBus } from '@/core/EventBus';
import { hasRoom } from '@/core/hasRoom';
import { TooFewCans } from '@/core/payOnce';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import { forgetAtLogout } from '@/core/session/forget';
import { keepLiveRoom, liveRoom, takeRoomStep } from '@/core/session/liveRoom';
import { EventTracker } from '@/core/tracking/EventTracker';
import { FootprintLogger } from '@/core/tracking/FootprintLogger';
import { Strings } from '@/i18n/Strings';
import { CallEngine } from '@/media/calling/CallEngine';
import type { Navigator } from '@/platform/navigator/types';
import { setKeepScreenOn } from '@/platform/screen';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { RTMManager } from '@/realtime/RTMManager';
import { isOnAir } from '@/realtime/room/isOnAir';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { endPeepMode } from './peepMode';
import { type LiveRoom, RoomCore, type RoomEntry } from './Room';
import { keepToken } from './roles';
import { type Access, checkCans, giveBack, listenTo, openStream } from './state/access';
import { furnish } from './state/furnish';
import { enterVoice, leaveVoice } from './state/voice';

/** Why a host's stream ended by itself. */
export type CloseType =
  'close_by_app_mic_permission_turn_off' | 'close_by_app_mic_turn_off' | 'close_by_app_asleep';

/** Some networks let no voices through. Until there are some, nobody hears of what the member writes either. */
const VOICE_SECONDS = 30;

type Parts = { [part: string]: (room: LiveRoom) => unknown };

const client = ApiClient.sharedInstance();
const database = FirebaseManager.sharedInstance();
const current = createStore<LiveRoom | undefined>(undefined);
const newest = createStore<LiveRoom | undefined>(undefined);
let parts: Parts = {};
/** The open screen for live rooms. Only there the member enters one, since it is the way out, too. */
let screen: Navigator | undefined;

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
  room.hear({
    NewsMissed: () => void renewBlocked(),
    CloseAgoraChannel: () => makeWay(room),
    ShrinkLiveRoom: () => isOnAir() || RadioManager.minimize(),
    AgoraRemoved({ channel, isElsewhere }) {
      const { phase, roomName } = room.about.get();
      if (phase !== 'open' || channel !== roomName) return;
      if (isElsewhere) goElsewhere(room);
      else RadioManager.hangup();
    },
  });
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
  // Listeners are muted until they take a seat, hosts who return until it is known whether they were.
  CallEngine.sharedInstance().mute(!isHost || Boolean(room.entry.isRestore));
  await rejectAfter(VOICE_SECONDS, enterVoice({ roomName, projectId, token }, isHost));
  if (!isCurrent(room)) return;
  takeRoomStep('enter');
  room.about.change({ phase: 'open' });
  if (!isHost) FootprintLogger.logEvent('EnterLive', String(host.id));
}

async function begin(room: LiveRoom): Promise<void> {
  // The list that led here was stale: the host has gone.
  if (!room.isHost && !hasRoom(room.host)) return RadioManager.hangup();
  // Everybody in the room is sent the same lines and seats. They come later than this answer.
  void renewBlocked();
  try {
    const access = await (room.isHost ? openStream(room) : listenTo(room));
    // The member may have left, or opened another room, during the request.
    if (isCurrent(room)) await enter(room, access);
    else giveBack(room, access);
  } catch (error) {
    if (isCurrent(room)) refuse(room, error);
  }
}

/** Joining has failed: cleans up, and tells the member why. */
function refuse(room: LiveRoom, error: unknown): void {
  // After a swipe the screen stays, so that the member can swipe on. A minimized room has none.
  const isShown = liveRoom.get().phase !== 'minimized' && !room.entry.isNext;
  const close = () => isShown && room.navigator.close();
  giveBack(room, room.about.get());
  if (room.isHost) quietly(() => client.toggleStream(false));
  // Lists still lead into the room.
  else if (isRefusal(error)) EventBus.emit('RadioListRefresh', room.host.id ?? '');
  depart(room, 'refused');
  if (error instanceof TooFewCans) {
    void catalog().then((dialogs) => dialogs.angelRadioNoCansDialog(error.price, room.navigator));
    close();
  } else Alerts.failure(error, close);
}

/** Ends the visit on this device. Telling the service is up to the caller. */
function depart(room: LiveRoom, phase: 'refused' | 'ended' | 'over', hasEnded = true): void {
  takeRoomStep('leave');
  current.set(undefined);
  end(room, hasEnded);
  room.about.change({ phase });
  void leaveVoice().then(() => liveRoom.get().phase === 'leaving' && takeRoomStep('end'));
}

/** The member has gone on to a live room on another device: this one would stay silent. */
function goElsewhere(room: LiveRoom): void {
  const isShown = liveRoom.get().phase !== 'minimized';
  depart(room, 'ended', false);
  if (isShown) room.navigator.close();
  Alerts.alert('', Strings.angelRadioView_onOtherPhone, Strings.ok);
}

/** Without its host a room has ended for everybody, unless they host it elsewhere. */
function end(room: LiveRoom, hasEnded = true): void {
  const { isHost, host, spentCredit } = room;
  room.close();
  database.leaveRadio(isHost && hasEnded);
  RTMManager.sharedInstance().leaveChannel();
  setKeepScreenOn(false);
  if (!isHost) FootprintLogger.logEvent('LeaveLive', String(host.id));
  if (spentCredit > 0) EventTracker.trackSpentCredit(spentCredit);
}

/**
 * Leaves the room, since something else needs the voice channel; but not while the member speaks here, or has asked
 * to.
 */
function makeWay(room: LiveRoom): void {
  if (isOnAir()) {
    keepLiveRoom();
    void catalog().then((dialogs) => dialogs.cannotJoinRadioDialog(room.navigator));
    return;
  }
  RadioManager.leave();
}

/**
 * Opens, minimizes and closes the live room that the member is in; there is one at a time. It is left here at once,
 * and the service is told in the background. Late replies for a room that was left are ignored.
 */
export const RadioManager = {
  /** The open room, also while it is minimized. */
  use: current.use,
  get: current.get,
  /** The open room, or the last one after it has ended. */
  newest: { use: newest.use, get: newest.get },

  /** The factories of `live/roomParts`, which make the parts of every room. */
  setParts(next: Parts): void {
    parts = next;
  },

  /** Restores the minimized room if it is the same one, and otherwise joins this one. */
  open(entry: RoomEntry, navigator: Navigator): void {
    const open = current.get();
    if (!takeRoomStep('join', entry.user.id)) {
      // A call or a match has begun since the member pressed.
      if (entry.isHost) quietly(() => client.toggleStream(false));
      navigator.close();
      return;
    }
    screen = navigator;
    if (open && !entry.isHost && isSameRoom(open, entry)) void resume(open, navigator);
    else come(entry, navigator);
  },

  /** Joins another room on the same screen, after a swipe. Who has left that screen meanwhile goes nowhere. */
  moveTo(entry: RoomEntry, navigator: Navigator): void {
    if (navigator !== screen || !takeRoomStep('join', entry.user.id)) return;
    come({ ...entry, isNext: true }, navigator);
  },

  /** Closes the screen, and lets the room go on in its bubble. */
  minimize(): void {
    if (!takeRoomStep('minimize')) return;
    database.minimizeRadio();
    const shown = screen;
    screen = undefined;
    shown?.close();
  },

  /** The screen has gone, in whatever way: so has the room, unless it goes on elsewhere. */
  screenClosed(navigator: Navigator): void {
    if (navigator !== screen) return;
    screen = undefined;
    RadioManager.leave();
  },

  leave(): void {
    const room = current.get();
    if (!room) return;
    const isShown = liveRoom.get().phase !== 'minimized';
    giveBack(room, room.about.get());
    depart(room, 'ended');
    if (isShown) room.navigator.close();
  },

  /** The stream has ended. The screen stays open and shows the room as it was. */
  hangup(): void {
    const room = current.get();
    if (!room) return;
    if (room.isHost) CallEngine.sharedInstance().mute(true);
    else giveBack(room, room.about.get());
    depart(room, room.isHost ? 'over' : 'ended');
    // Lists still show the room as live.
    if (room.host.id !== undefined) EventBus.emit('RadioListRefresh', room.host.id);
    room.entry.refetchStreamerList?.();
  },

  /** The host ends the stream. They are muted at once, whether the service answers or not. */
  end(closeType?: CloseType): void {
    const room = current.get();
    if (!room?.isHost) return;
    const { roomHistoryId } = room.about.get();
    CallEngine.sharedInstance().mute(true);
    depart(room, 'over');
    quietly(endPeepMode);
    if (roomHistoryId === undefined) return;
    retryUntilAccepted(() =>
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
  if (isCurrent(room) && takeRoomStep('enter')) database.startRadioWithRoleback();
}

/** The service has put the member out of the room. Its screen would still show the host. */
EventBus.addListener('blockUserChanged', (id) => {
  const room = newest.get();
  if (!room?.isHostedBy(id)) return;
  if (isCurrent(room)) RadioManager.leave();
  else if (screen === room.navigator) screen.close();
});

forgetAtLogout(() => {
  const room = current.get();
  if (room) giveBack(room, room.about.get());
  if (room) depart(room, 'ended');
  newest.set(undefined);
});
