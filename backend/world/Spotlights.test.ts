/** @jest-environment node */
import { HOUR } from '@/core/time/units';
import { roomHead } from '../records/room';
import { spotlightConfig, spotlightReport } from '../records/spotlight';
import { productWithId } from './products';
import type { Room } from './Rooms';
import { World } from './World';

it('counts whom a time in the spotlight brings, and adds a second one to it', () => {
  const world = new World('http://localhost');
  const [me, other] = ['Sam', 'Mia'].map((name) => world.members.add({ name }));
  if (!me || !other) throw new Error('Nobody is there');
  const news: boolean[] = [];
  world.events.on('spotlight', ({ isOn }) => void news.push(isOn));
  const product = productWithId('app.orlem.spotlight.60');
  if (!product) throw new Error('There is no spotlight to buy');
  const buy = (order: string) => {
    world.wallet.deliver(me, product, order);
    world.spotlights.light(me);
  };
  expect(spotlightConfig(world, me)).toMatchObject({ enabled: false, end_at: '', minutes: 60 });

  buy('one');
  // The repeated order delivers nothing, so no minutes are in hand and lighting returns before it
  // emits.
  buy('one');
  // A new order while the first still runs moves its end from one hour to two, and emits a second
  // time.
  buy('two');
  const room = world.rooms.befriend(other, me);
  world.rooms.write(room, other, 'message', { message: 'Hi' });
  // An entry counts for the members of the room other than its sender, so this reply adds nothing
  // to my own count.
  world.rooms.write(room, me, 'message', { message: 'Hi' });
  world.relations.set('view', other, me);
  // Visitors are kept as a set, so looking twice still counts as one.
  world.relations.set('view', other, me);
  // One second past the hour, the first order's timer has fired, found the spotlight still running
  // and stayed silent. Only the timer at two hours reports the end.
  world.clock.move(HOUR + 1000);
  expect(spotlightConfig(world, me).enabled).toBe(true);
  world.clock.move(HOUR);
  expect(spotlightConfig(world, me).enabled).toBe(false);
  expect(spotlightReport(world, me)).toMatchObject({ message_count: 1, view_count: 1 });
  expect(news).toEqual([true, true, false]);

  // Their chats show for good that they began then.
  const later = world.rooms.befriend(world.members.add({}), me);
  const isMarked = ({ members: [one = me], ...rest }: Room) =>
    roomHead(world, { ...rest, members: [one, me] }, one).is_from_spotlight_period;
  expect([room, later].map(isMarked)).toEqual([true, false]);
});
