import type { GiftInfo } from '@/realtime/room/RoomNode';
import { type Member, shownFace } from '../../world/Member';
import { mayMeet } from '../../world/meeting';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import { nodeOf } from './rooms';
import { speakerIn } from './speaker';

/** How many of the most generous givers a room is told of with each gift. */
const LISTED = 20;

type Givers = Map<Member, ReturnType<typeof speakerIn>>;

/** Tells each live room what was given there. Devices are told to leave that to the service. */
export function keepTotals(world: World, live: Database): void {
  const { book, events, streams } = world;
  /** As they were when they gave the last time. */
  const givers = new WeakMap<Stream, Givers>();

  const totalsOf = (stream: Stream): GiftInfo => {
    const sums = book.all.about(stream);
    const receivers = sums.ranking('earned').filter(([member]) => world.members.has(member));
    const ranking = sums
      .ranking('given')
      .filter(([giver]) => mayMeet(world, stream.host, giver))
      .slice(0, LISTED);
    return {
      catnip_earned: receivers.reduce((sum, [, count]) => sum + count, 0),
      count: sums.gifts,
      gift_receivers: Object.fromEntries(
        receivers.map(([member, count]) => {
          const { id, name } = member;
          return [id, { id, name, avatar: shownFace(member), count }];
        }),
      ),
      ranking: ranking.map(([giver, catnip_sent]) => ({
        ...sums.of(giver).kinds,
        user: givers.get(stream)?.get(giver),
        catnip_sent,
      })),
    };
  };
  const keep = (stream: Stream) => live.set(`${nodeOf(stream)}/gift_info`, { ...totalsOf(stream) });

  streams.each((stream) => live.set(`${nodeOf(stream)}/client_should_update_gift_info`, false));
  events.on('booked', ({ stream, from, catnip }) => {
    if (!stream || !from || catnip === 0) return;
    const known: Givers = givers.get(stream) ?? new Map();
    givers.set(stream, known.set(from, speakerIn(world, live, stream, from)));
    keep(stream);
  });
  /** Whoever has nothing to do with the host any more stands no longer among the room's givers. */
  events.on('blocked', ({ by, member }) => {
    for (const host of [by, member]) {
      const stream = streams.of(host);
      if (stream && givers.has(stream)) keep(stream);
    }
  });

  events.on('left', ({ member }) => {
    for (const stream of streams.onAir) {
      givers.get(stream)?.delete(member);
      if (givers.has(stream)) keep(stream);
    }
  });

  const earned = (stream: Stream): number => book.all.about(stream).of(stream.host).earned;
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
