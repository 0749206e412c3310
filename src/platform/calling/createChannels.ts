/*
 * Holds the member's channels and the one relay connection that serves them. The connection opens
 * with the first channel, or ahead of it through `standBy`, and closes with the last. Entering
 * stores a record in `channels`, waits for the connection, tells the device's state and asks to
 * join; whether the same record is still stored then shows if the visit still stands. After a
 * reconnect the joins are repeated from these records, which relay events keep up to date before
 * they go on as device events.
 */
import { emitDeviceEvent } from '../deviceEvents';
import { createLink, type Link, type Outgoing } from './createLink';
import { createArrivalMeter, quality } from './quality';
import type { Access, BorrowedSound, DeviceState, SeenMember } from './relayProtocol';
import { streams } from './streams';
import { Refused } from './types';

const QUALITY_MS = 2_000;
/** A connection that was idle for long may be dead without notice. */
const ANSWER_MS = 2_000;

interface Channel extends Omit<Access, 'channel' | 'known'> {
  /**
   * Maps a member's id to whether they are muted. It goes along with each join.
   */
  known: Record<string, boolean>;
}

export interface Presence extends DeviceState {
  memberId: number;
}

interface Own {
  readonly outgoing: Outgoing;
  readonly presence: Readonly<Presence>;
  play(tracks: readonly MediaStreamTrack[]): void;
  /** Plays exactly these sounds beside the voices. */
  borrow(sounds: readonly BorrowedSound[]): void;
  /** The relay has removed the device from a channel. */
  onRemoved(channel: string, isElsewhere: boolean): void;
}

/** The member's voice channels at the relay, and the relay's events. */
export function createChannels({ outgoing, presence, play, borrow, onRemoved }: Own) {
  const channels = new Map<string, Channel>();
  let link: Link | undefined;
  let meter: ReturnType<typeof setInterval> | undefined;
  /** The tracks of the voices. */
  let ears: readonly MediaStreamTrack[] = [];

  const tellPresence = () => {
    // The member's id stays here, where `speaking` needs it; the relay is told the rest.
    const { memberId: _, ...state } = presence;
    link?.tell('state', state);
  };
  const join = (name: string) => link?.ask('join', { channel: name, ...channels.get(name) });

  const open = () =>
    createLink(outgoing, {
      ears(tracks) {
        ears = tracks;
        // While no channel is entered the tracks are only kept, and `enter` plays them later.
        if (channels.size > 0) play(ears);
      },
      returned() {
        // The state goes out before the joins. A join that is then refused counts as a removal,
        // while other errors keep the channel.
        tellPresence();
        // If the connection breaks again, this runs again.
        for (const name of channels.keys())
          join(name)?.catch((error) => error instanceof Refused && onRemoved(name, false));
      },
      joined(name, value) {
        note(name, value, false);
        emitDeviceEvent('AgoraUserJoined', { value });
      },
      offline(name, value) {
        // The channel may have been left already; the event is still passed on.
        delete channels.get(name)?.known[value];
        emitDeviceEvent('AgoraUserOffline', { value });
      },
      muted(name, value, isMuted) {
        note(name, value, isMuted);
        emitDeviceEvent('AgoraUserMute', { value, extra_value: String(isMuted) });
      },
      speaking(members) {
        // The member's own id becomes 0: for member 7, the ids 7 and 9 give '0,9,'.
        const ids = members.map((id) => `${id === presence.memberId ? 0 : id},`);
        emitDeviceEvent('AgoraUserSpeaking', { value: ids.join('') });
      },
      videos: (videos) => link && showVideos(videos, link),
      sounds: borrow,
      removed: onRemoved,
      expiring: () => emitDeviceEvent('AgoraTokenPrivilegeWillExpire', undefined),
    });

  function note(name: string, member: number, isMuted: boolean) {
    const channel = channels.get(name);
    if (channel) channel.known[member] = isMuted;
  }

  function measure(): void {
    const arrival = createArrivalMeter();
    // Each successful entry comes here, and a second interval would double the reports.
    clearInterval(meter);
    meter = setInterval(async () => {
      const stats = await link?.stats();
      emitDeviceEvent('AgoraQuality', { value: stats ? quality(arrival(stats.values())) : 0 });
    }, QUALITY_MS);
  }

  function leave(name: string): void {
    // Leaving twice is harmless, which matters because a failed entry and its caller may both do
    // it.
    if (!channels.delete(name)) return;
    if (channels.size > 0) {
      link?.tell('leave', name);
      return;
    }
    // For the last channel, closing the connection replaces the message.
    close();
  }

  function close(): void {
    clearInterval(meter);
    link?.close();
    link = undefined;
    ears = [];
    streams.setOthers([]);
  }

  async function enterBy(mine: Link, name: string): Promise<void> {
    // Compared by identity, not by name: whoever leaves and enters the same channel again has a
    // new record, and the older attempt must fail.
    const own = channels.get(name);
    const checkVisit = () => {
      if (channels.get(name) !== own) throw new Error('The channel was left');
    };
    await mine.ready;
    // The member may leave during either wait. Without this check a channel already left would
    // still be joined.
    checkVisit();
    tellPresence();
    await join(name);
    checkVisit();
    measure();
  }

  /** Resolves with whether the idle connection could be used to enter. */
  function enterAtOnce(ready: Link, name: string): Promise<boolean> {
    // A refusal also ends as false, like silence. `enter` then asks once more, and that answer's
    // error reaches the caller.
    const patience = new Promise<never>((_, reject) => setTimeout(reject, ANSWER_MS));
    return Promise.race([enterBy(ready, name), patience]).then(
      () => true,
      () => false,
    );
  }

  return {
    tellPresence,
    replaceTracks: () => link?.replaceTracks(),

    /** Resolves when the member can hear the channel. */
    async enter(name: string, token: string, role: number): Promise<void> {
      const isFirst = channels.size === 0;
      // The random `visit` stays the same when a reconnect repeats the join, but differs for each
      // new entry.
      const own = { token, role, known: {}, visit: String(Math.random()) };
      // Stored before any wait, so that `leave` can cancel the entry and arriving tracks are
      // played.
      channels.set(name, own);
      if (isFirst && link) {
        play(ears);
        if (link.isUp() && (await enterAtOnce(link, name))) return;
        if (channels.get(name) !== own) throw new Error('The channel was left');
        // A lost connection would cost time; one that still opens comes sooner than a new one.
        if (!link.isOpening()) close();
      }
      link ??= open();
      try {
        await enterBy(link, name);
      } catch (error) {
        // Otherwise a newer visit has entered it.
        if (channels.get(name) === own) leave(name);
        throw error;
      }
    },
    leave,
    standBy(isExpected: boolean): void {
      // During a call the connection belongs to its channels, so the end of a search can't close
      // it.
      if (channels.size > 0) return;
      if (isExpected) link ??= open();
      else close();
    },
    leaveAll(): void {
      // Works on a copy of the names, since `leave` deletes from the map.
      for (const name of [...channels.keys()]) leave(name);
    },
    async renew(token: string): Promise<void> {
      // If the relay rejects the token, the records keep the earlier one for the next reconnect.
      await link?.ask('renew', token);
      for (const channel of channels.values()) channel.token = token;
    },
    async changeRole(name: string, role: number): Promise<void> {
      await link?.ask('role', name, role);
      // Looked up only after the answer, as the channel may have been left meanwhile.
      const channel = channels.get(name);
      if (channel) channel.role = role;
    },
  };
}

function showVideos(videos: readonly SeenMember[], link: Link): void {
  const before = streams.others();
  const now = videos.flatMap(({ mid, channel, member }) => {
    const track = link.trackAt(mid);
    // An unchanged track keeps its stream object, so the comparison with `before` below does not
    // report it as new.
    const same = before.find(
      (one) => one.member === member && one.stream.getVideoTracks()[0] === track,
    );
    return track ? [same ?? { member, channel, stream: new MediaStream([track]) }] : [];
  });
  streams.setOthers(now);
  for (const { member: value } of now.filter((one) => !before.includes(one))) {
    emitDeviceEvent('AgoraRemoteVideoStarting', { value });
    emitDeviceEvent('AgoraVideoRemoteStateDecoding', { value });
  }
  // After a reconnect the same member has another stream.
  const isSeen = (member: number) => now.some((one) => one.member === member);
  // If member 5 gets another track, a start is reported above but no stop here, because 5 is still
  // seen.
  for (const { member: value } of before.filter(({ member }) => !isSeen(member))) {
    emitDeviceEvent('AgoraVideoRemoteStateStopped', { value });
  }
}
