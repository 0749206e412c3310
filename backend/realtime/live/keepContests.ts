/*
 * Carries contests between two hosts into the database nodes of their rooms. A contest event
 * passes through steps: the announcement writes the same record into both rooms, the last step
 * removes it, and the steps between post a notice. An invitation is written into the room of the
 * invited host alone.
 */
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';
import { readerOf, say, wordsFor } from '../../world/words';
import type { Database } from '../database/Database';
import { announceIn, nodeOf } from './rooms';

const contestant = ({ id, host, roomname }: Stream) => ({
  user_id: host.id,
  name: host.name ?? '',
  gender: Boolean(host.gender),
  profile_picture: host.profile_picture ?? null,
  background_picture: host.profile_picture?.url ?? null,
  room_history_id: id,
  room_name: roomname,
});

/**
 * The keys begun and ended are the names of contest steps, which serve as the index below; gone is
 * used when a contest is cut short. Its text is empty, so the type alone carries the news.
 */
const notices = {
  begun: {
    type: 'stream_room_pk_notification_start',
    text: say(
      'The PK has begun! Each gift to your streamer counts 🎁',
      'PK 開始！送給直播主的每份禮物都算分 🎁',
      'PK가 시작되었어요! 스트리머에게 보낸 선물이 모두 점수가 돼요 🎁',
    ),
  },
  ended: {
    type: 'stream_room_pk_notification_end',
    text: say(
      'The PK is over. Thank you for your gifts!',
      'PK 結束，謝謝大家的禮物！',
      'PK가 끝났어요. 선물 고마워요!',
    ),
  },
  gone: { type: 'stream_room_pk_notification_leave', text: say('', '', '') },
} as const;

/** Brings contests and invitations into the hosts' rooms. */
export function keepContests({ clock, events }: World, live: Database): void {
  const tell = (stream: Stream, { type, text }: (typeof notices)[keyof typeof notices]) => {
    // The words follow the host of each room, so the two rooms of one contest can read the same
    // notice in different languages.
    const said = wordsFor(readerOf(stream.host), text);
    announceIn(live, stream, { type, room_id: stream.id, text: said });
  };

  events.on('contest', ({ contest, step, isCut }) => {
    const { id, streams, startsAt, endsAt } = contest;
    const record = {
      id,
      start_at: clock.text(startsAt),
      end_at: clock.text(endsAt),
      users: streams.map(contestant),
    };
    for (const stream of streams) {
      if (step === 'announced') live.set(`${nodeOf(stream)}/pk_info`, record);
      else if (step === 'over') live.set(`${nodeOf(stream)}/pk_info`, null);
      else tell(stream, notices[step]);
      // A room that has ended itself hears nothing: if Cat closes her room, Ann's alone is told.
      // After a block both are still open and both are told.
      if (isCut && !stream.endedAt) tell(stream, notices.gone);
    }
  });

  events.on('contestInvitation', ({ id, from, to }) => {
    const { user_id, room_history_id, name, gender, profile_picture } = contestant(from);
    live.set(`${nodeOf(to)}/pk_invites/${id}`, {
      user_id,
      room_history_id,
      name,
      gender,
      profile_picture,
      invite_type: 'invite',
      status: 'pending',
    });
  });
}
