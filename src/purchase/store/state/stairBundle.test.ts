/*
 * Checks how `bundleContent` turns the service's offer into sure gifts, random packs and cans, and
 * when it finds nothing. The tests rely on running as Android.
 */
import { loadStrings } from '@/i18n/Strings';
import { bundleContent } from './stairBundle';

beforeAll(() => loadStrings('en'));

const gift = (name: string, give_type = 'give') => ({ name, give_type, url: `/${name}.png` });
const item = (name: string) => ({ name, url: `/${name}.png` });
const products = { android: ['stair1', 'stair2'] };

it('sorts what the first bundle holds: cans once, what is sure, and what is drawn', () => {
  // `cake` comes before `rose` although its group is written later: JavaScript lists whole-number
  // keys such as `1` first. Group `c` has no payload and adds nothing.
  const offer = {
    products,
    cans: { stair1: 300 },
    rewards: {
      stair1: {
        b: { payload: [gift('rose'), gift('star', 'random_give'), gift('moon', 'random_give')] },
        1: { payload: [gift('cake')] },
        c: {},
      },
    },
  };
  expect(bundleContent(offer)).toEqual({
    cans: 300,
    items: [{ name: '300 Cans' }, item('cake'), item('rose')],
    randomPacks: [{ name: 'star', items: [item('star'), item('moon')] }],
  });
});

// In the last case there are gifts, but for `stair2`, and only the first bundle counts.
it.each([
  ['no offer', {}],
  ['an offer for the other phone', { products: { ios: ['stair1'] }, rewards: { stair1: {} } }],
  ['a bundle without gifts', { products, rewards: { stair2: {} } }],
])('finds nothing in %s', (_, offer) => {
  expect(bundleContent(offer)).toBeUndefined();
});
