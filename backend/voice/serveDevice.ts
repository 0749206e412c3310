import type { Socket } from 'socket.io';
import type { FromDevice, FromRelay } from '@/platform/calling/relayProtocol';
import type { Member } from '../world/Member';
import { Refusal } from '../world/Refusal';
import type { World } from '../world/World';
import type { Guest } from './Guest';
import { Line } from './Line';
import type { Relay } from './Relay';

/** A device that lost its connection may come back before the others are told that it is gone. */
const PATIENCE_MS = 5_000;
const TOKEN_MS = 24 * 3600 * 1000;
const WARNING_MS = 30_000;

/** Answers one device, as long as its socket stands. */
export function serveDevice(
  device: Socket<FromDevice, FromRelay>,
  relay: Relay,
  { members, clock }: World,
): void {
  let line: Line | undefined;
  let guest: Guest | undefined;
  let forgetToken = () => {};
  /** What the device was told last of the videos that it gets. */
  let seen = '[]';
  const state = { isMuted: false, showsVideo: false };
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
      tell,
    };
  }

  function know(token: string): Guest {
    const member = members.withToken(token);
    if (!member || (guest && guest.member !== member)) throw new Refusal('Please sign in again.');
    forgetToken();
    forgetToken = clock.after(TOKEN_MS - WARNING_MS, () => tell('expiring'));
    guest ??= guestFor(member);
    return guest;
  }

  device.on('offer', async (sdp, answer) => {
    // A device whose network has changed begins anew.
    line?.close();
    line = new Line();
    seen = '[]';
    try {
      answer(await line.answer(sdp));
      if (guest) relay.refresh(guest);
    } catch {
      // Nobody but the device can have spoilt its offer.
      device.disconnect(true);
    }
  });
  device.on('join', ({ channel, token, role, known }, done) =>
    answering(done, () => {
      const others = Object.entries(known).map(([id, isMuted]) => [Number(id), isMuted] as const);
      relay.join(channel, know(token), role, new Map(others));
    }),
  );
  device.on('leave', (channel) => guest && relay.leave(channel, guest));
  device.on('role', (channel, role, done) =>
    answering(done, () => guest && relay.changeRole(channel, guest, role)),
  );
  device.on('renew', (token, done) => answering(done, () => know(token)));
  device.on('state', (now) => {
    const { isMuted, showsVideo } = Object(now);
    Object.assign(state, { isMuted: isMuted === true, showsVideo: showsVideo === true });
    if (guest) relay.refresh(guest);
  });
  device.on('disconnect', (reason) => {
    forgetToken();
    line?.close();
    const hasLeft = reason === 'client namespace disconnect';
    setTimeout(() => guest && relay.leaveAll(guest), hasLeft ? 0 : PATIENCE_MS);
  });
}

function answering(done: (refusal?: string) => void, act: () => unknown): void {
  try {
    act();
    done();
  } catch (error) {
    // A fault here must not end the calls of all the others.
    if (!(error instanceof Refusal)) console.error('The voice relay failed:', error);
    done((error as Error).message);
  }
}
