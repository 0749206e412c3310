import { CHINESE } from '@/core/session/regions';
import { addGift } from '@/realtime/room/addGift';
import type { GiftInfo } from '@/realtime/room/RoomNode';
import type { Contest } from '../../world/Contests';
import type { Member } from '../../world/Member';
import { giftNameIn, presents } from '../../world/presents';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import type { Json } from '../database/tree';
import { senderOf } from './hostRooms';

const THINKING_MS = 2_500;
const FAN_MS = 7_000;

const node = ({ id }: Stream) => `radio_room/${id}`;

const contestant = ({ id, host, roomname }: Stream) => ({
  user_id: host.id,
  name: host.name ?? '',
  gender: Boolean(host.gender),
  profile_picture: (host.profile_picture ?? null) as unknown as Json,
  background_picture: host.profile_picture?.url ?? null,
  room_history_id: id,
  room_name: roomname,
});

const notices = {
  begun: {
    type: 'stream_room_pk_notification_start',
    text: 'The PK has begun! Each gift to your streamer counts 🎁',
    zh: 'PK 開始！送給直播主的每份禮物都算分 🎁',
  },
  ended: {
    type: 'stream_room_pk_notification_end',
    text: 'The PK is over. Thank you for your gifts!',
    zh: 'PK 結束，謝謝大家的禮物！',
  },
  gone: { type: 'stream_room_pk_notification_leave', text: '', zh: '' },
};

/** Brings contests and invitations into the hosts' rooms. Residents accept them, and their fans give gifts. */
export function keepContests(world: World, live: Database): void {
  const { clock, contests, events, residents } = world;

  const tell = (stream: Stream, { type, text, zh }: (typeof notices)['gone']) => {
    const timestamp = clock.now();
    const isChinese = stream.host.favor_languages[0] === CHINESE;
    live.push(`${node(stream)}/broadcast_messages`, {
      ...{ type, timestamp, room_id: stream.id, text: isChinese ? zh : text },
      messageUUID: `${type}-${stream.id}-${timestamp}`,
    });
  };

  const earned = ({ id, host }: Stream) => {
    const info = live.read(`radio_room/${id}/gift_info`) as unknown as GiftInfo | null;
    return (info?.gift_receivers ? info.gift_receivers[host.id]?.count : info?.catnip_earned) ?? 0;
  };
  /** A resident has no app that would write the host's part: the scores to begin with, and the seats that rest. */
  const hostResidents = ({ streams: [one, other] }: Contest) => {
    for (const [main, rival] of [
      [one, other],
      [other, one],
    ] as const) {
      if (!residents.has(main.host)) continue;
      live.update({
        [`${node(main)}/on_air_feature`]: false,
        [`${node(main)}/pk_info/initialMainGift`]: earned(main),
        [`${node(main)}/pk_info/initialOtherGift`]: earned(rival),
      });
    }
  };

  const give = (stream: Stream, fan: Member, turn: number) => {
    const present = presents[turn % 5];
    if (!present) return;
    const { id, name = '', favor_languages } = stream.host;
    const gift = {
      ...present,
      gift_name: giftNameIn(favor_languages[0], present),
      image: world.files.address(`/pictures/emoji/${present.emoji}.png`),
    };
    const time = clock.now();
    const message = {
      ...{ type: 'gift', room_id: stream.id, messageUUID: `${fan.id}-${time}` },
      ...{ gift, user: senderOf(fan), receiveUser: { id, name } },
    };
    live.set(`${node(stream)}/messages_v2/${time}-1`, message as unknown as Json);
    const known = live.read(`${node(stream)}/gift_info`) as GiftInfo | null;
    const totals = { ...known, ranking: Object.values(known?.ranking ?? {}) };
    live.set(`${node(stream)}/gift_info`, addGift(totals, message as never) as unknown as Json);
    world.wallet.earn(stream.host, 'stream', gift.coin, { from: fan });
  };
  /** Both hosts have fans among the residents, who give in turn. */
  const cheer = (contest: Contest, turn = 0) => {
    if (contest.isOver || contest.endsAt <= clock.now()) return;
    const fans = [...residents].filter((one) => !world.streams.of(one));
    const fan = fans[turn % fans.length];
    const stream = contest.streams[turn % 2];
    if (fan && stream) give(stream, fan, turn * 3 + contest.id);
    clock.after(FAN_MS, () => cheer(contest, turn + 1));
  };

  events.on('contest', ({ contest, step, leaver }) => {
    const { id, streams, startsAt, endsAt } = contest;
    if (step === 'announced') {
      const record = {
        ...{ id, start_at: clock.text(startsAt), end_at: clock.text(endsAt) },
        users: streams.map(contestant),
      };
      for (const stream of streams) live.set(`${node(stream)}/pk_info`, record);
      return;
    }
    if (step === 'begun') {
      hostResidents(contest);
      cheer(contest);
    }
    for (const stream of streams) {
      if (step !== 'over') tell(stream, notices[step]);
      else {
        live.set(`${node(stream)}/pk_info`, null);
        if (residents.has(stream.host)) live.set(`${node(stream)}/on_air_feature`, true);
      }
      if (leaver && stream !== leaver) tell(stream, notices.gone);
    }
  });

  events.on('contestInvitation', ({ id, from, to }) => {
    const { user_id, room_history_id, name, gender, profile_picture } = contestant(from);
    live.set(`${node(to)}/pk_invites/${id}`, {
      ...{ user_id, room_history_id, name, gender, profile_picture },
      ...{ invite_type: 'invite', status: 'pending' },
    });
    if (!residents.has(to.host)) return;
    clock.after(THINKING_MS, () => {
      live.set(`${node(to)}/pk_invites/${id}/status`, 'display');
      if (!from.endedAt && !contests.of(from) && !contests.of(to)) contests.begin(from, to);
    });
  });
}
