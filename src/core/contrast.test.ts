/*
 * Checks the contrast formula against known ratios, then the darkening of colours under white
 * words, and last the theme itself. The theme's pairs are built while the file loads, because
 * `test.each` needs its table before any test runs, so a new button look or solid colour is
 * checked without a change here.
 */
import { contrast, READABLE, underWhite } from './contrast';
import { getTheme } from './Theme';

test('contrast is that of black and white at most, and sees through faint words', () => {
  expect(contrast('white', '#000000')).toBeCloseTo(21);
  expect(contrast('#000000', '#FFFFFF')).toBeCloseTo(21);
  expect(contrast('#777777', '#FFFFFF')).toBeCloseTo(4.48, 2);
  // Half-transparent white over black blends to 127.5 per channel, a mid grey. Fully transparent
  // words take on the ground's colour, hence the ratio 1 below.
  expect(contrast('rgba(255,255,255,0.5)', 'rgb(0,0,0)')).toBeCloseTo(5.28, 1);
  expect(contrast('rgba(0,0,0,0)', '#C38882')).toBe(1);
});

test('white words get a ground on which they can be read, and no darker one than that', () => {
  expect(underWhite('#005A52')).toBe('#005A52');
  // A translucent colour comes back untouched, as its ground is unknown.
  expect(underWhite('rgba(255,248,240,0.09)')).toBe('rgba(255,248,240,0.09)');
  for (const light of ['#C38882', '#A8762E', '#959F2D', 'rgb(255,100,167)', '#FFFFFF']) {
    expect(contrast('white', underWhite(light))).toBeGreaterThanOrEqual(READABLE);
    // Darkening goes in steps of 2%, so the first readable shade lies barely above the limit.
    expect(contrast('white', underWhite(light))).toBeLessThan(READABLE + 0.5);
  }
});

const { surface, text, button, solid } = getTheme();
const { ground, raised, high } = surface;
const pairs: [name: string, words: string, grounds: readonly string[]][] = [
  ...(['strong', 'normal', 'quiet', 'danger'] as const).map((name): [string, string, string[]] => [
    name,
    text[name],
    [ground, raised, high],
  ]),
  ...Object.entries(button).map(([name, look]): [string, string, readonly string[]] => [
    `the button "${name}"`,
    look.ink,
    look.ground,
  ]),
  ['white', 'white', Object.values(solid)],
];

test.each(pairs)('%s can be read on whatever it stands', (_, words, grounds) => {
  for (const one of grounds) expect(contrast(words, one)).toBeGreaterThanOrEqual(READABLE);
});
