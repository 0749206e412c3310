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
  streams.each((stream) => live.set(`${nodeOf(stream)}/client_should_update_gift_info`, false));
  events.on('given', ({ stream, by, ...given }) => {
    const { gift, receiveUser } = givenGift(world, stream, given);
    const user = speakerIn(world, live, stream, by);
    const total = addGift(totals.get(stream) ?? null, { gift, receiveUser, user });
    totals.set(stream, total);
    const ranking = total.ranking?.slice(0, LISTED);
    live.set(`${nodeOf(stream)}/gift_info`, { ...total, ranking });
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
