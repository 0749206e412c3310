/** @jest-environment node */
import { ApiRequest } from '../http/ApiRequest';
import type { Member } from '../world/Member';
import { World } from '../world/World';
import { knights } from './knights';

/**
 * No server runs here: the handlers are called directly on this world, whose clock has to be
 * stopped at the end.
 */
const world = new World('http://localhost');
afterAll(() => world.clock.stop());

it('lets a member outbid a guardian whom they have blocked, as if there were none', () => {
  const [host, bob, ann] = ['Host', 'Bob', 'Ann'].map((name) =>
    world.members.add({ name, coin: 1000 }),
  ) as [Member, Member, Member];
  // Each request comes from Ann and is about the host unless the fields say otherwise.
  const ask = (fields: object) =>
    new ApiRequest(world, [], { token: ann.token, fields: { user_id: host.id, ...fields } });
  const look = () => knights.fetchRadioRoomKnightUserProfile(ask({}));
  // Bob's bid of 100 raises the price for the next guardian to 110.
  world.knights.bid(host, bob, 100);
  expect(look()).toMatchObject({ current_knight: { name: 'Bob' }, knight_price: 110 });
  world.relations.set('block', ann, bob);
  expect(look()).toMatchObject({ current_knight: undefined, knight_expired_at: undefined });

  // Somebody else was faster.
  const stale = ask({ knight_price: 100, price: 200 });
  expect(() => knights.postKnightAmount(stale)).toThrow('cannot be placed');
  // The block hides Bob's name but not his bid: 110 is still the price to name, and 100 was
  // refused as outdated.
  knights.postKnightAmount(ask({ knight_price: 110, price: 110 }));
  expect(look()).toMatchObject({ current_knight: { name: 'Ann' } });
});
