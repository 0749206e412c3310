import { ApiClient } from '@/api/ApiClient';
import { createSlice } from '@/core/createSlice';
import { createStore } from '@/core/createStore';
import type { RunEffects } from '@/core/effects';
import { quietly } from '@/core/quietly';
import { leaveLine } from '@/core/session/callState';
import { equalMe } from '@/core/session/member';
import { type Id, session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { CallEngine } from '@/media/calling/CallEngine';
import { ViewFrom } from '@/models/ViewFrom';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import type { LiveRoom } from '../room/Room';
import { changeClientRole, RadioClientRole } from '../room/roles';
import { ownFace } from '../room/roomFace';
import {
  entryOf,
  isFull,
  isSeated,
  type OnAir,
  type OnAirEntry,
  onAirType,
  readSeats,
  SEATS,
  takesSeat,
} from './seating';
import { answer, type Part, type SeatEffects } from './state/answer';
import { forgetSeat, storeSeat } from './storedSeat';

declare module '../room/Room' {
  interface RoomParts {
    seats: ReturnType<typeof createSeats>;
  }
}

const { RaiseHand, GetTicket, OnMic, Mute, Cancel, Reject } = onAirType;
/** Shorter than the least pause between two. */
const EMOJI_MS = 3_800;

const client = ApiClient.sharedInstance();
const database = FirebaseManager.sharedInstance();

const ownEntry = (): Omit<OnAirEntry, 'type'> => {
  const { name, gLevel, vipBadgeLevel } = session.user ?? {};
  return { ...ownFace(), username: name, gLevel, vipBadgeLevel };
};

/**
 * The eight seats for speakers, stored in the room's node: a listener asks, the host grants, and the listener's app
 * takes the seat.
 */
export function createSeats(room: LiveRoom) {
  const { isHost, entry } = room;
  /** The member's own voice room, before its node has any seats. */
  const opensSeats =
    isHost &&
    entry.viewFrom === ViewFrom.VoiceRoom &&
    Boolean(session.user?.liveOnMicConfig?.enable_to_host);
  const state = createSlice({
    onAir: {} as OnAir,
    /** Guests may speak. True until it is known, as in most rooms, so that the layout rarely changes. */
    onAirFeature: opensSeats || !isHost || Boolean(entry.isRestore),
    /** By the member's own presses: the node may be of another visit. */
    part: 'listens' as Part,
  });
  /** The ids of current speakers; the member's own is "0". */
  const speaking = createStore<readonly string[]>([]);
  const me = () => session.user?.id ?? '';
  const own = () => entryOf(state.get().onAir, me());
  const part = () => state.get().part;

  const write = (id: Id, entry: OnAirEntry) => database.setUserOnAir(id, entry);
  const rewrite = (entry: Partial<OnAirEntry>) =>
    write(me(), { ...ownEntry(), type: Cancel, ...own(), ...entry });
  /** The service controls who can be heard. */
  const setServerRole = (id: Id, role: 1 | 2) =>
    client.changeLiveRole(room.about.get().roomHistoryId ?? '', {
      user_ids: [id],
      role,
    });
  const mute = (isMuted: boolean) => CallEngine.sharedInstance().mute(isMuted);

  /** Nobody should have to look whether they can be heard. */
  const tellPart = (text: string) =>
    room.handleShowAppHint({ icon: part() === 'speaks' ? 'icon_mic' : 'icon_mic_off', text });

  /** Cancels the reset of an emoji that was replaced early. */
  let keepLastEmoji = () => {};

  /** Checks again, as two grants at once may be one too many. */
  async function takeSeat(isMuted = false): Promise<void> {
    const seats = Object.values(readSeats(await database.getUserOnAirType()));
    const others = seats.filter((entry) => isSeated(entry) && !equalMe(entry));
    if (!room.isOpen) return;
    const isTaken =
      others.length < SEATS &&
      (await changeClientRole(room, RadioClientRole.Host).catch(() => false));
    if (!room.isOpen) return;
    // The member or the host may have changed their mind.
    if (part() !== 'asks' || !takesSeat(own())) {
      quietly(() => changeClientRole(room, RadioClientRole.Audience));
      return;
    }
    if (!isTaken) return rewrite({ type: RaiseHand });
    state.change({ part: isMuted ? 'rests' : 'speaks' });
    rewrite({ type: isMuted ? Mute : OnMic });
    quietly(() => mute(isMuted));
    tellPart(isMuted ? Strings.seatMuted : Strings.seatTaken);
    quietly(() => storeSeat(room.about.get().roomHistoryId ?? '', room.host));
  }

  const effects: RunEffects<SeatEffects> = {
    takeSeat: () => quietly(() => takeSeat()),
    tellSilence: () => rewrite({ type: Mute }),
    closeMicrophone() {
      state.change({ part: 'rests' });
      quietly(() => mute(true));
      tellPart(Strings.seatMuted);
    },
    onlyListen() {
      state.change({ part: 'listens' });
      quietly(forgetSeat);
      quietly(() => mute(true));
      quietly(() => changeClientRole(room, RadioClientRole.Audience));
    },
    tellRemoval() {
      room.handleShowAppHint({
        icon: 'icon_report',
        text: Strings.angelRadioView_hostKitYouOut,
      });
      rewrite({ type: Cancel, cancelByHost: false });
    },
    tellLoss: () => tellPart(part() === 'asks' ? Strings.seatRefused : Strings.seatLost),
  };

  /** The member's entry may be from an earlier visit, which the end of the app has cut off. */
  let isFromBefore = !isHost;
  /** Whoever has not come back for their seat would else stand on the stage without knowing it. */
  function comeBack(): void {
    const seat = own();
    isFromBefore = false;
    if (!entry.isRestore) leaveSeat();
    else if (takesSeat(seat)) {
      state.change({ part: 'asks' });
      quietly(() => takeSeat(seat?.type === Mute));
    } else tellPart(Strings.seatLost);
  }
  const areSeatsKnown = () => Object.keys(state.get().onAir).length > 0;
  room.whenOpen(() => isFromBefore && areSeatsKnown() && comeBack());

  function take(onAir: OnAir) {
    const before = own();
    state.change({ onAir });
    if (isHost) return;
    if (isFromBefore) {
      if (room.about.get().phase === 'open') comeBack();
      return;
    }
    for (const [name] of answer(own(), before, part())) effects[name]();
  }

  room.hear({
    RadioOnAir: (onAir) => take(readSeats(onAir, isHost)),
    RadioOnAirFeature(isOn) {
      if (isOn === undefined && opensSeats) return;
      state.change({ onAirFeature: Boolean(isOn) });
      if (!isOn && !isHost && isOnMic()) rewrite({ type: Cancel, cancelByHost: true });
    },
    AgoraUserSpeaking({ value }) {
      const ids = value.split(',').filter(Boolean);
      speaking.set(ids);
      // Mutes the member again if the engine sends their voice by mistake.
      if (ids.includes('0') && !isHost && part() !== 'speaks') quietly(() => mute(true));
    },
    AgoraRemoved({ channel, isElsewhere }) {
      if (!isElsewhere || channel !== room.about.get().roomName) return;
      // The seat now belongs to the other device, so this one must not free it.
      state.change({ onAir: {} });
      quietly(forgetSeat);
    },
    // Only speakers need a microphone.
    AgoraNoMicrophone: () => PresetDialogs.micDialog(room.navigator),
    StreamerMute: (isStreamerMute) => room.about.change({ isStreamerMute }),
  });
  room.whenOpen(() => {
    if (!isHost) return;
    write(me(), { ...ownEntry(), isHost: true, type: OnMic });
    if (opensSeats) void setOnAirFeature(true);
    // A host who returns is as muted as they were.
    if (entry.isRestore)
      quietly(async () => setMute(await database.isStreamerMuted().catch(() => true)));
  });

  /** Works even if the service can't be told: it sees the change in the seats. */
  function leaveSeat(): void {
    const entry = own();
    if (isHost || !entry || entry.type === Cancel) return;
    state.change({ part: 'listens' });
    rewrite({ type: Cancel, shouldRenewToken: true });
    if (isSeated(entry)) quietly(() => setServerRole(me(), RadioClientRole.Audience));
    quietly(forgetSeat);
  }
  async function askForSeat(): Promise<void> {
    isFromBefore = false;
    state.change({ part: 'asks' });
    // Already granted, in another visit or on another device.
    if (takesSeat(own())) return effects.takeSeat();
    try {
      await write(me(), { ...ownEntry(), type: RaiseHand });
      room.handleShowAppHint({ icon: 'icon_check', text: Strings.angelRadioView_sendOnMicRequest });
    } catch (error) {
      state.change({ part: 'listens' });
      Alerts.failure(error);
    }
  }
  // Frees the seat or request on leaving. The entry is removed, so that newcomers needn't load it.
  room.keep({
    remove() {
      leaveSeat();
      const { roomHistoryId } = room.about.get();
      if (isHost || !own() || roomHistoryId === undefined) return;
      quietly(() => FirebaseManager.removeUserOnMic(roomHistoryId, me()));
    },
  });

  const isOnMic = () => (isHost || ['speaks', 'rests'].includes(part())) && isSeated(own());

  function setMute(isMuted = own()?.type !== Mute): void {
    if (!isHost && !isOnMic()) return;
    state.change({ part: isMuted ? 'rests' : 'speaks' });
    quietly(() => mute(isMuted));
    if (isHost) {
      database.setRadioStreamerMute(isMuted);
      room.about.change({ isStreamerMute: isMuted });
    }
    rewrite({ type: isMuted ? Mute : OnMic });
  }

  return {
    ...state,
    speaking,
    own,
    /** Whether the member sits on a seat. */
    isOnMic,
    leaveSeat,

    /** Asks for a seat, or withdraws the request. A running search must end first. */
    switchOnAirType() {
      const type = own()?.type ?? Cancel;
      if (type === RaiseHand && part() === 'asks') return leaveSeat();
      if (type === Reject || (part() !== 'listens' && type !== Cancel)) return;
      if (session.callState !== session.CallState.Seeking) return void askForSeat();
      const goOn = () => {
        leaveLine();
        void askForSeat();
      };
      void catalog().then((dialogs) => dialogs.leaveSeekingAndroid(goOn, room.navigator));
    },

    /** Grants a seat. Answers false when none is free. */
    acceptOnAir(id: Id): boolean {
      const { onAir } = state.get();
      const entry = entryOf(onAir, id);
      if (!entry || isFull(onAir)) return !isFull(onAir);
      setServerRole(id, RadioClientRole.Host)
        .then(() => write(id, { ...entry, type: GetTicket }))
        .catch(Alerts.failure);
      return true;
    },
    denyOnAir(id: Id): void {
      const entry = entryOf(state.get().onAir, id);
      if (entry) write(id, { ...entry, type: Reject });
    },
    async removeFromSeat(id: Id): Promise<void> {
      const entry = entryOf(state.get().onAir, id);
      if (!entry) return;
      try {
        await setServerRole(id, RadioClientRole.Audience);
        await write(id, { ...entry, type: Cancel, cancelByHost: true, shouldRenewToken: true });
      } catch (error) {
        Alerts.failure(error);
      }
    },

    setMute,
    /** Plays over the member's seat, and can be repeated afterwards. */
    userSendEmoji(emoji: string): void {
      if (!isOnMic()) return;
      keepLastEmoji();
      database.setSeatEmoji(me(), emoji);
      keepLastEmoji = room.after(EMOJI_MS, () => isOnMic() && database.setSeatEmoji(me(), false));
    },

    /** Opens the seats for guests, or removes all but the host. */
    setOnAirFeature,
  };

  async function setOnAirFeature(isOn: boolean): Promise<void> {
    const { roomHistoryId = '' } = room.about.get();
    const others = Object.keys(state.get().onAir).filter((id) => id !== String(me()));
    if (!isOn && others.length > 0) {
      await client
        .changeLiveRole(roomHistoryId, { user_ids: others, role: RadioClientRole.Audience })
        .catch(() => {});
    }
    database.setOnAirFeature(isOn);
    quietly(() => client.toggleGroupChat({ room_history_id: roomHistoryId, is_group_chat: isOn }));
  }
}
