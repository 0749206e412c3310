/*
 * Turns a sent gift into the one to be shown, in up to three steps: the result named by the
 * service, a gift drawn from inside it, and a real-time name. A step that finds nothing keeps the
 * gift of the step before, so there is something to show in each case.
 */
import type { RoomGift } from '../giftRules';

const named = ({ all }: RoomGift, name?: string) => all?.find((one) => one.name === name);

/** Draws one of the gifts inside, weighted by quantity. */
function drawnFrom({ all = [] }: RoomGift, random: number): RoomGift | undefined {
  const quantity = (one: (typeof all)[number]) => one.quantity ?? 0;
  // A whole number from 1 to the sum. With quantities 1 and 3, a random 0.26 gives 2: the first
  // leaves 1, the second takes it below zero and is drawn. A quantity of 0 is never drawn.
  let left = Math.floor(random * all.reduce((sum, one) => sum + quantity(one), 0)) + 1;
  return all.find((one) => {
    left -= quantity(one);
    return left <= 0;
  });
}

/** The gift shown to everybody, after the service has named the result. */
export function shownGift(gift: RoomGift, givenName?: string, random = Math.random()): RoomGift {
  const { isRandom, level, has_sub_gifts } = gift;
  const isDrawn = (isRandom || level !== undefined) && givenName !== gift.name;
  const given = (isDrawn && named(gift, givenName)) || gift;
  const shown = (has_sub_gifts && drawnFrom(given, random)) || given;
  const { realTimeName, realTimeGiftName, isDiffGift } = shown;
  // A drawn result need not carry the mark itself, so it is taken over from the sent gift.
  return {
    ...shown,
    ...(isRandom && { isRandom }),
    ...(realTimeName &&
      !isDiffGift && {
        name: realTimeName,
        gift_name: realTimeGiftName || shown.gift_name,
      }),
  };
}
