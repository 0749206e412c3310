/** @jest-environment node */
import { World } from '../world/World';
import { welcomeNewcomers } from './answerMembers';

it('says hello to newcomers, but not after they have blocked the neighbour who looked by', () => {
  const world = new World('http://localhost');
  const { clock, events, members, relations, rooms } = world;
  const neighbour = members.add({ name: 'Nia', languages: [1] });
  world.residents.add(neighbour);
  // It has to listen before `joined` is emitted, or nobody would be noticed.
  welcomeNewcomers(world);
  const [ann, bob] = [members.add({ name: 'Ann' }), members.add({ name: 'Bob' })];
  for (const member of [ann, bob]) events.emit('joined', { member });
  clock.move(20_000);
  // Between the look at 20 seconds and the hello at 45, so it is the check made just before the
  // hello that leaves Bob without a friend.
  relations.set('block', bob, neighbour);
  clock.move(25_000);
  expect([ann, bob].map((member) => rooms.areFriends(member, neighbour))).toEqual([true, false]);
  clock.stop();
});
