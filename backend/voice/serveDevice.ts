import type { Socket } from 'socket.io';
import { DAY } from '@/core/time/units';
import { LONGEST_CHOICE } from '@/models/lengths';
import type {
  DeviceState,
  FromDevice,
  FromRelay,
  LentSound,
} from '@/platform/calling/relayProtocol';
import { arrivals } from '../http/Arrivals';
import { placeOf } from '../http/placeOf';
import { turns } from '../http/Turns';
import { handle } from '../realtime/handle';
import type { Member } from '../world/Member';
import { signInAgain } from '../world/refusals';
import type { World } from '../world/World';
import type { Guest } from './Guest';
import { Line } from './Line';
import type { Relay } from './Relay';
import type { Singers } from './Singers';

/** A device that lost its connection may come back before the others are told that it is gone. */
const PATIENCE_MS = 5_000;
const TOKEN_MS = DAY;
const WARNING_MS = 30_000;
/** A line takes as much of the memory as so many bytes of a request. */
const LINE_BYTES = 800_000;

/** Answers one device, as long as its socket stands. */
export function serveDevice(
  device: Socket<FromDevice, FromRelay>,
  relay: Relay,
  singers: Singers,
  world: World,
): void {
  const { members, clock, files, pace } = world;
  const from = placeOf(device.request, world);
  let line: Line | undefined;
  let offers = 0;
  let held = { end: () => {} };
  let guest: Guest | undefined;
  let forgetToken = () => {};
  /** The last news to the device of the videos that it gets. */
  let seen = '[]';
  let borrowed = '[]';
  const state: DeviceState = { isMuted: false, showsVideo: false };
  const tell = device.emit.bind(device) as Guest['tell'];

  function guestFor(member: Member): Guest {
    return {
      member,
      get microphone() {
        return line?.microphone;
      },
      get camera() {
        return line?.camera;
      },
      get isMuted() {
        return state.isMuted;
      },
      get showsVideo() {
        return state.showsVideo;
      },
      get sound() {
        return state.sound;
      },
      get isSpeaking() {
        return line?.isSpeaking ?? false;
      },
      hear: (voices) => line?.hear(voices),
      see(shown) {
        const videos = line?.see(shown) ?? [];
        if (JSON.stringify(videos) === seen) return;
        seen = JSON.stringify(videos);
        tell('videos', videos);
      },
      borrow(sounds) {
        if (JSON.stringify(sounds) === borrowed) return;
        borrowed = JSON.stringify(sounds);
        tell('sounds', [...sounds]);
      },
      tell,
    };
  }

  /** Everybody's device will ask for it, so it has to be a sound of the service's. */
  function soundIn(sound: unknown): LentSound | undefined {
    const { address, gain, loops } = Object(sound);
    if (typeof address !== 'string' || !address.startsWith(files.address('/'))) return undefined;
    return { address, gain: Math.min(100, Math.max(0, Number(gain) || 0)), loops: loops === true };
  }

  /** Those who have too many lines lose the first of them. */
  function hold(): void {
    held.end();
    const name = guest ? `member ${guest.member.id}` : from;
    const one = arrivals.begin(name, () => device.disconnect(true));
    held = one;
    one.grow(LINE_BYTES);
  }

  function know(token: unknown): Guest {
    const member = members.withToken(token);
    if (!member || (guest && guest.member !== member)) throw signInAgain();
    forgetToken();
    forgetToken = clock.after(TOKEN_MS - WARNING_MS, () => tell('expiring'));
    if (guest) return guest;
    guest = guestFor(member);
    if (line) hold();
    return guest;
  }

  /** Limits changes that the whole channel hears of. */
  function paced(one: Guest): Guest {
    pace.check(one.member);
    return one;
  }

  const knownMembers = (known: unknown) =>
    new Map(Object.entries(Object(known)).map(([id, isMuted]) => [Number(id), isMuted === true]));

  handle(
    device,
    {},
    {
      async offer(sdp) {
        // A device whose network has changed begins anew.
        line?.close();
        line = undefined;
        offers += 1;
        const own = offers;
        await turns.take(guest?.member ?? `voices from ${from}`);
        if (own !== offers || !device.connected) return undefined;
        const next = new Line();
        line = next;
        hold();
        seen = '[]';
        const answer = await next.answer(String(sdp)).catch(() => undefined);
        // A newer offer has closed this one, and is answered by itself.
        if (line !== next) return undefined;
        // Nobody but the device can have spoilt its offer.
        if (answer === undefined) device.disconnect(true);
        // The videos are told after the answer, which says where they arrive.
        else setImmediate(() => guest && relay.refresh(guest));
        return answer;
      },
      join({ channel, token, role, known, visit }) {
        const before = {
          known: knownMembers(known),
          visit: String(visit).slice(0, LONGEST_CHOICE),
        };
        relay.join(String(channel), paced(know(token)), Number(role), before);
        // A resident who was called is there as soon as the member is.
        singers.review();
      },
      leave: (channel) => guest && relay.leave(String(channel), guest),
      role: (channel, role) =>
        guest && relay.changeRole(String(channel), paced(guest), Number(role)),
      renew: (token) => void know(token),
      state({ isMuted, showsVideo, sound }) {
        state.isMuted = isMuted === true;
        state.showsVideo = showsVideo === true;
        state.sound = soundIn(sound);
        if (guest) relay.refresh(paced(guest));
      },
      disconnect(reason) {
        forgetToken();
        held.end();
        line?.close();
        const lost = guest;
        if (!lost) return;
        relay.lose(lost);
        const hasLeft = String(reason) === 'client namespace disconnect';
        setTimeout(() => relay.leaveAll(lost), hasLeft ? 0 : PATIENCE_MS);
      },
    },
    ({ message }) => message,
  );
}
