/*
 * Answers two requests about a host's knight: one shows the present knight, earlier ones and the
 * next price, the other places a bid. Both start from `world.knights.current` and apply the same
 * `maySee` test, so a knight left out of the profile is also treated as unseen when the bid
 * arrives.
 */
import type { contests as family } from '@/api/routes/contests';
import type { HandlersFor } from '../http/ApiRequest';
import { knightRecord } from '../records/knight';
import { KNIGHT_STEP } from '../world/Knights';
import { mayMeet, maySee } from '../world/meeting';

/**
 * The slice comes after the filter, so knights left out do not use up places.
 */
const HISTORY = 20;

/** Who guards whom, and for how many cans. */
export const knights: HandlersFor<
  Pick<typeof family, 'fetchRadioRoomKnightUserProfile' | 'postKnightAmount'>
> = {
  fetchRadioRoomKnightUserProfile: ({ world, me, member, rows }) => {
    const host = member('user_id');
    const guard = world.knights.current(host);
    // An unseen knight drops out together with the expiry time, while the price is still sent.
    const current = guard && maySee(world, me, guard.knight) ? guard : undefined;
    return {
      id: host.id,
      name: host.name,
      gender: host.gender,
      profile_picture: host.profile_picture,
      current_knight: current && knightRecord(world, me, current),
      knight_expired_at: current && world.clock.text(current.until),
      knight_histories: world.knights
        .past(host)
        .filter(({ knight }) => [host, me].every((one) => mayMeet(world, one, knight)))
        .slice(0, rows(HISTORY))
        .map((one) => knightRecord(world, me, one)),
      knight_price: world.knights.nextPrice(host),
      knight_price_tolerance: KNIGHT_STEP,
    };
  },
  postKnightAmount: ({ world, me, partner, number }) => {
    const host = partner('user_id');
    const present = world.knights.current(host)?.knight;
    // Of a knight whom the member has blocked, their phone knows only the price.
    const knight = present && !maySee(world, me, present) ? present.id : number('knight_id');
    const seen = { knight, price: number('knight_price') };
    // With a shown price of zero or less, the bid goes in without a record of what the phone
    // showed.
    world.knights.bid(host, me, number('price'), seen.price > 0 ? seen : undefined);
    return { success: true };
  },
};
