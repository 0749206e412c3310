import { sameId } from '@/core/sameId';
import { addGift } from '@/realtime/room/addGift';
import type { GiftInfo } from '@/realtime/room/RoomNode';
import { givenGift } from '../../records/gift';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import { nodeOf } from './rooms';
import { speakerIn } from './speaker';

/** How many of the most generous givers a room is told of with each gift. */
const LISTED = 20;

/** Adds up the gifts in live rooms. Devices are told to leave that to the service. */
export function keepTotals(world: World, live: Database): void {
  const { events, streams } = world;
  const totals = new WeakMap<Stream, GiftInfo>();
  const keep = (stream: Stream, total: GiftInfo) => {
    totals.set(stream, total);
    const ranking = total.ranking?.slice(0, LISTED);
    live.set(`${nodeOf(stream)}/gift_info`, { ...total, ranking });
  };
  streams.each((stream) => live.set(`${nodeOf(stream)}/client_should_update_gift_info`, false));
  events.on('given', ({ stream, by, ...given }) => {
    const { gift, receiveUser } = givenGift(world, stream, given);
    const user = speakerIn(world, live, stream, by);
    keep(stream, addGift(totals.get(stream) ?? null, { gift, receiveUser, user }));
  });
  /** Whoever has nothing to do with the host any more stands no longer among the room's givers. */
  events.on('blocked', ({ by, member }) => {
    for (const [host, giver] of [
      [by, member],
      [member, by],
    ] as const) {
      const stream = streams.of(host);
      const total = stream && totals.get(stream);
      if (!total) continue;
      const ranking = total.ranking?.filter(({ user }) => !sameId(user?.id, giver.id));
      keep(stream, { ...total, ranking });
    }
  });

  const earned = (stream: Stream): number =>
    totals.get(stream)?.gift_receivers?.[stream.host.id]?.count ?? 0;
  /** Earlier gifts to both hosts don't count. */
  events.on('contest', ({ contest: { streams: competing }, step }) => {
    if (step !== 'begun') return;
    for (const stream of competing) {
      const rival = competing.find((one) => one !== stream) ?? stream;
      live.update({
        [`${nodeOf(stream)}/pk_info/initialMainGift`]: earned(stream),
        [`${nodeOf(stream)}/pk_info/initialOtherGift`]: earned(rival),
      });
    }
  });
}
