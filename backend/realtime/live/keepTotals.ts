import { addGift } from '@/realtime/room/addGift';
import type { GiftInfo } from '@/realtime/room/RoomNode';
import { givenGift } from '../../records/gift';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import { nodeOf } from './rooms';
import { speakerIn } from './speaker';

const totalsOf = (live: Database, stream: Stream): GiftInfo => {
  const known: GiftInfo = Object(live.read(`${nodeOf(stream)}/gift_info`));
  // The database keeps lists as children with numbers.
  return { ...known, ranking: Object.values(known.ranking ?? {}) };
};

/** Adds up what is given in live rooms. Devices are told to leave that to the service. */
export function keepTotals(world: World, live: Database): void {
  const { events, streams } = world;
  streams.each((stream) => live.set(`${nodeOf(stream)}/client_should_update_gift_info`, false));
  events.on('given', ({ stream, by, ...given }) => {
    const { gift, receiveUser } = givenGift(world, stream, given);
    const user = speakerIn(world, live, stream, by);
    const totals = addGift(totalsOf(live, stream), { gift, receiveUser, user });
    live.set(`${nodeOf(stream)}/gift_info`, totals);
  });

  const earned = (stream: Stream): number =>
    totalsOf(live, stream).gift_receivers?.[stream.host.id]?.count ?? 0;
  /** What both hosts had been given before doesn't count. */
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
