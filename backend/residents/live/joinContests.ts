import { addGift } from '@/realtime/room/addGift';
import type { GiftInfo } from '@/realtime/room/RoomNode';
import type { Database } from '../../realtime/database/Database';
import { nodeOf, sayIn, senderOf } from '../../realtime/live/rooms';
import type { Contest } from '../../world/Contests';
import type { Member } from '../../world/Member';
import { giftNameIn, presents } from '../../world/presents';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';

const THINKING_MS = 2_500;
const FAN_MS = 7_000;

/** Residents accept invitations to contests, and give to both hosts. */
export function joinContests(world: World, live: Database): void {
  const { clock, contests, events, residents, streams, wallet } = world;

  events.on('contestInvitation', ({ id, from, to }) => {
    if (!residents.has(to.host)) return;
    clock.after(THINKING_MS, () => {
      live.set(`${nodeOf(to)}/pk_invites/${id}/status`, 'display');
      if (!from.endedAt && !contests.of(from) && !contests.of(to)) contests.begin(from, to);
    });
  });

  const give = (stream: Stream, fan: Member, turn: number) => {
    const present = presents[turn % 5];
    if (!present) return;
    const { id, name = '', favor_languages } = stream.host;
    const gift = {
      ...present,
      gift_name: giftNameIn(favor_languages[0], present),
      image: world.files.address(`/pictures/emoji/${present.emoji}.png`),
    };
    const message = { type: 'gift', gift, receiveUser: { id, name } } as const;
    sayIn(live, stream, fan, message);
    const known = live.read(`${nodeOf(stream)}/gift_info`) as GiftInfo | null;
    const totals = { ...known, ranking: Object.values(known?.ranking ?? {}) };
    live.set(
      `${nodeOf(stream)}/gift_info`,
      addGift(totals, { ...message, user: senderOf(fan) } as never),
    );
    wallet.earn(stream.host, 'stream', gift.coin, { from: fan });
  };
  const cheer = (contest: Contest, turn = 0) => {
    if (contest.isOver || contest.endsAt <= clock.now()) return;
    const fans = [...residents].filter((one) => !streams.of(one));
    const fan = fans[turn % fans.length];
    const stream = contest.streams[turn % 2];
    if (fan && stream) give(stream, fan, turn * 3 + contest.id);
    clock.after(FAN_MS, () => cheer(contest, turn + 1));
  };
  events.on('contest', ({ contest, step }) => {
    if (step === 'begun') cheer(contest);
  });
}
