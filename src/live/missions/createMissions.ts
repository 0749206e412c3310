/*
 * Starts the recurring jobs of a stream once the room opens. Host and guests alike report the
 * stream time; a guest also counts the visit and asks for a listening reward, while the host gets
 * rewards for a lively room, level updates and, if configured, a check for speakers without a
 * seat. Message counters fill the sets and the total that the host's timers read and reset. The
 * rewards share one redeemer, which keeps its signature between them.
 */
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { equalMe } from '@/core/session/member';
import { session } from '@/core/session/state';
import { MINUTE } from '@/core/time/units';
import { FootprintLogger } from '@/core/tracking/FootprintLogger';
import type { LiveRoom } from '../room/Room';
import { setupStreamerLevel } from '../room/streamerLevel';
import { countVisit } from './state/countVisit';
import { createTally } from './state/createTally';
import { createRedeemer } from './state/redeem';
import { type Heard, unseated } from './state/unseated';

/**
 * Merges into the room's own interface, so the type of the missions part follows what
 * createMissions returns.
 */
declare module '../room/Room' {
  interface RoomParts {
    missions: ReturnType<typeof createMissions>;
  }
}

/** Fifty minutes count as an hour. */
const LONG_STREAM = 50 * MINUTE;
/** The writers within a minute, and the texts within ten, for a reward. */
const LIVELY = 6;
const TEXTS = 50;
/** Speaking without a seat. */
const REASON = 10;

const client = ApiClient.sharedInstance();

/**
 * Regular tasks during a stream: reports to the service, rewards for lively rooms, and checks for speakers without a
 * seat.
 */
export function createMissions(room: LiveRoom) {
  const { isHost, messages, about, guard } = room;
  const tally = createTally(room);
  // A function rather than a value: the id can still be undefined here, and the redeemer and the
  // time report need the one that holds when they run.
  const roomHistoryId = () => about.get().roomHistoryId;
  const redeem = createRedeemer(roomHistoryId);
  const isRewarded = () => Boolean(session.user?.enableDiamondReward?.enabled);
  // Sets of ids, so somebody who writes five times in a minute counts as one writer.
  const senders = new Set<string>();
  const guests = new Set<string>();
  let texts = 0;
  let wasSilent = false;

  messages.count('join', ({ user }) => {
    if (user && !equalMe(user)) guests.add(String(user.id));
  });
  // A text without a sender raises the total, but not the number of writers.
  messages.count('message', ({ user }) => {
    if (user) senders.add(String(user.id));
    texts += 1;
  });

  function reportTime() {
    const id = roomHistoryId();
    if (id !== undefined) quietly(() => client.updateStreamTime(id));
  }

  function reward(redeem_type: 'stream_room_message' | 'stream_room_listening') {
    if (isRewarded())
      quietly(() => redeem((proof) => client.interactDiamondMission()({ ...proof, redeem_type })));
  }
  function rewardHost() {
    // A single second in which the guard reports silence spoils the current ten minutes, even if
    // sound returns.
    room.everySecond(() => {
      wasSilent ||= guard.isSilent();
    });
    room.every(MINUTE, () => {
      const isLively = senders.size >= LIVELY;
      // Cleared whether or not the reward is due, so writers of different minutes don't add up:
      // three in one minute and three in the next earn nothing.
      senders.clear();
      if (isLively) reward('stream_room_message');
    });
    room.every(10 * MINUTE, () => {
      // Needs 50 texts, the arrival of somebody else and no silent second, all within the last ten
      // minutes. Read before the figures are reset for the next span.
      const isEarned = texts >= TEXTS && !wasSilent && guests.size > 0;
      texts = 0;
      guests.clear();
      // Starts from the present state rather than from false, so a silence that goes on counts
      // against the next span at once.
      wasSilent = guard.isSilent();
      if (isEarned && isRewarded()) quietly(() => redeem(client.streamerDiamondMission()));
    });
  }

  /** Reports members who speak without a seat, once per stream. */
  function keepOrder(seconds: number) {
    // One set gathers the ids between two checks, the other keeps those already reported for the
    // whole stream. The counts in heard pass from one check to the next.
    const speakers = new Set<string>();
    const told = new Set<string>();
    let heard: Heard = new Map();
    room.hear({
      AgoraUserSpeaking({ value }) {
        // An empty value would split into one empty id, which the filter removes.
        for (const id of value.split(',').filter(Boolean)) speakers.add(id);
      },
    });
    room.every(seconds * 1_000, () => {
      const found = unseated(speakers, room.seats.get().onAir, heard);
      speakers.clear();
      heard = found.heard;
      for (const id of found.reported) {
        if (told.has(id)) continue;
        quietly(async () => {
          await client.professionsReport(id, { reason_id: REASON });
          // Noted only after the request has succeeded, so a failed report is tried again when the
          // member is next found without a seat.
          told.add(id);
        });
      }
    });
  }

  room.whenOpen(() => {
    room.every(5 * MINUTE, reportTime);
    if (!isHost) {
      quietly(() => countVisit(room));
      room.every(5 * MINUTE, () => reward('stream_room_listening'));
      return;
    }
    rewardHost();
    room.every(5 * MINUTE, () => quietly(setupStreamerLevel));
    room.after(LONG_STREAM, () =>
      FootprintLogger.logStreamerEvent(FootprintLogger.Events.Live1Hour),
    );
    // The interval is in seconds. A missing, zero or non-numeric time starts no check, since
    // Number turns it into NaN or 0.
    const { enabled, time } = session.config?.hmdf_v2 ?? {};
    if (enabled && Number(time) > 0) keepOrder(Number(time));
  });
  return { tally };
}
