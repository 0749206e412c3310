/** @jest-environment node */
import type { Member } from './Member';
import { presentNamed, presents, worthOf } from './presents';
import { World } from './World';

/**
 * Exercises the gift rules against one in-memory world that the tests share, so stock used up in
 * one test stays used in the next. Choosing a gift only settles what is given and its price; the
 * returned take() then updates stock or growth. No payment happens here, so Ann's coins set no
 * limit.
 */
const world = new World('http://localhost');
const { gifts } = world;
const ann: Member = world.members.add({ name: 'Ann' });
const bob: Member = world.members.add({ name: 'Bob' });

/** Gives it, and answers what it was and what it has cost. */
function give(name: string): string {
  const { present, price, take } = gifts.choose(ann, bob, name);
  take();
  return `${present.name} ${price}`;
}
const refused = (name: string) => expect(() => gifts.choose(ann, bob, name)).toThrow();

it('gives free and own gifts as often as there are, and the last of a limited one once', () => {
  expect([give('evening_star'), give('evening_star')]).toEqual([
    'evening_star 0',
    'evening_star 0',
  ]);
  refused('evening_star');
  // Jumps to the end of Ann's day: the next look at her shelf sees another day and refills only
  // the free gifts.
  world.clock.move(world.days.today(ann).until - world.clock.now());
  expect(give('evening_star')).toBe('evening_star 0');

  for (const _ of [1, 2, 3]) expect(give('own_portrait')).toBe('own_portrait 0');
  refused('own_portrait');
  const news: number[] = [];
  world.events.on('limitedGift', ({ remaining }) => news.push(remaining));
  for (const _ of [1, 2, 3]) give('lucky_cat');
  refused('lucky_cat');
  expect(news).toEqual([2, 1, 0]);
  refused('dolphin');
});

it('draws what is inside for the price of the box, and lets gifts grow', () => {
  const drawn = Array.from({ length: 20 }, () => give('toy_machine'));
  for (const one of drawn) expect(one).toMatch(/^toy_(duck|panda|unicorn) 30$/);
  const grown = Array.from({ length: 4 }, () => give('seedling'));
  // The third seedling fills that step's threshold, so the fourth request yields a tulip at its
  // own price and counts towards the tulip.
  expect(grown).toEqual(['seedling 10', 'seedling 10', 'seedling 10', 'tulip 20']);
  expect(gifts.growthOf(ann)[1]).toMatchObject({ is_current_level: true, already_give: 1 });
});

it.each(presents.filter(({ contents }) => contents))(
  'puts presents into the $gift_name that are worth its price on average',
  (box) => {
    const inside = Object.entries(box.contents ?? {}).map(([name, often]) => {
      const present = presentNamed(name);
      if (!present) throw new Error(`There is no ${name}`);
      return { often, worth: often * worthOf(present) };
    });
    const sum = (key: 'often' | 'worth') => inside.reduce((all, one) => all + one[key], 0);
    // Multiplying by the summed weights avoids division: weights 1 and 3 with worths 60 and 20
    // give 120, which fits a price of 30.
    expect(sum('worth')).toBe(box.coin * sum('often'));
  },
);
