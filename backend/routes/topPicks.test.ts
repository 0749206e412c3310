/** @jest-environment node */
import { ApiRequest } from '../http/ApiRequest';
import type { Member } from '../world/Member';
import { World } from '../world/World';
import { contact } from './contact';
import { topPicks } from './topPicks';

const world = new World('http://localhost');
const profile = { gender: true, birthday: '1999-04-07' };
const add = (name: string) =>
  world.members.add({
    ...profile,
    name,
    languages: [1],
    likes_count: 0,
    profile_picture: world.files.picture('/pictures/face/101.webp'),
  });
/**
 * Ellie asks in both tests, and they share this one world, so what the first test spends stays
 * spent in the second.
 */
const me = add('Ellie');
/**
 * Twenty are more than the ten top picks and the four daily picks together, so both lists can fill
 * up and somebody is still left outside them.
 */
const people = Array.from({ length: 20 }, (_, i) => add(`${i}`));

const ask = (other?: Member, fields: Record<string, unknown> = {}) =>
  new ApiRequest(world, [String(other?.id)], { token: me.token, fields });
const names = (answer: unknown) => (answer as { users: Member[] }).users.map(({ name }) => name);
const named = (name?: string) => people.find((one) => one.name === name);

afterAll(() => world.clock.stop());

it('lets a member greet one of the day’s picks for nothing, and nobody else', () => {
  // Both picks are read before anything is spent, since the list is empty once the free greeting
  // is gone.
  const [first, second] = names(topPicks.dailyPick(ask())).map(named);
  const other = people.find((one) => one !== first && one !== second);
  const greet = (member?: Member, daily_pick = true) =>
    contact.sendLike(ask(member, { daily_pick }));
  expect(() => greet(first, false)).toThrow('no hellos left');
  expect(greet(first)).toMatchObject({ likes_count: 0 });
  expect(names(topPicks.dailyPick(ask()))).toEqual([]);
  for (const member of [second, other]) expect(() => greet(member)).toThrow('no hellos left');
});

it('has the same picks all day, without those who were liked, and others tomorrow', () => {
  const answer = () => topPicks.fetchTopPicks(ask()) as { meta: { reload_time: string } };
  const picks = () => names(answer());
  const today = picks();
  // The first pick is liked, and the list must then be one shorter, with nobody moved up into the
  // gap.
  topPicks.sendTopPickLike(ask(undefined, { user_id: named(today[0])?.id }));
  expect(picks()).toEqual(today.slice(1));
  // The clock moves by a span and not to a time, so the present is taken from the reload time.
  world.clock.move(Date.parse(answer().meta.reload_time) - world.clock.now());
  expect(picks()).not.toEqual(today.slice(1));
});
