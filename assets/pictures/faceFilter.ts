/*
 * Draws the icons of the face filter in two ways. Settings get a line face on a square of 32,
 * where either one part is lit or the whole face stays faint, and marks in ember show what
 * changes. Colour looks get a round portrait of 56 under a tinted disc. The paths share one system
 * of coordinates, from -16 to 16 about the middle, so a hint can be laid exactly over a part.
 */
import { girl, type Person, roundPortrait } from '../../tools/pictures/person';
import { type Picture, square } from '../../tools/pictures/picture';
import { at, disc, stroke } from '../../tools/pictures/shapes';
import { spark } from '../../tools/pictures/things';
import type { Paint } from '../../tools/pictures/tones';

/** A quiet face in lines; what a setting changes is lit. On a 32-point square. */
const parts = {
  outline: 'M-10-3C-10-11-6-13 0-13S10-11 10-3C10 5 6 13 0 13S-10 5-10-3Z',
  brows: 'M-7-5.5Q-4.5-7.5-2-6M2-6Q4.5-7.5 7-5.5',
  eyes: 'M-7-1.5Q-4.5-4-2-1.5Q-4.5 .5-7-1.5ZM2-1.5Q4.5-4 7-1.5Q4.5 .5 2-1.5Z',
  nose: 'M0-1V3.5Q0 4.5-1.5 4.5',
  mouth: 'M-3.5 8Q0 10 3.5 8',
};

/**
 * Parts named in lit are drawn thicker and in full white, the others thin at 0.38. With an empty
 * list the whole face stays faint and the hint itself draws the changed part, as for the forehead
 * or the chin. Hints come last so that they lie over the lines they touch.
 */
const face = (lit: (keyof typeof parts)[], hints: string): Picture =>
  square(
    32,
    ...Object.entries(parts).map(([part, d]) =>
      lit.includes(part as keyof typeof parts)
        ? stroke(d, 1.9, 'white')
        : stroke(d, 1.4, 'white', 0.38),
    ),
    stroke(hints, 1.7, 'ember'),
  );

/** Small arrowheads that say where something moves. */
const inwards = 'M-14.5-2.5L-12 0L-14.5 2.5M14.5-2.5L12 0L14.5 2.5';
/**
 * The same places as inwards with the points swapped: the tips are at 14.5 and the open ends at
 * 12.
 */
const outwards = 'M-12-2.5L-14.5 0L-12 2.5M12-2.5L14.5 0L12 2.5';
/**
 * Stands at x 13, right of the face, at about the height of the brows.
 */
const upwards = 'M11.5-8L13-10.5L14.5-8M13-10V-4';
/**
 * Also at x 13, but centred on 0 with a head at each end, so it can serve both the height of the
 * eyes and the length of the nose.
 */
const upAndDown = 'M11.5-2.5L13-5L14.5-2.5M11.5 2.5L13 5L14.5 2.5M13-4V4';
/**
 * Lies at -10.3, above the brows, whose curves stay below -7.5, so it does not cross them when
 * used for the brows or the eyes.
 */
const apart = 'M-4-10.3H4M-2.3-12L-4-10.3L-2.3-8.6M2.3-12L4-10.3L2.3-8.6';

/**
 * For settings that change the surface and not the shape: all parts are equally visible at 0.55,
 * so none looks chosen. Each glint is x, y and size, and there may be none. The hint for eyeBright
 * repeats the path of the eyes, which traces them in ember.
 */
const skin = (hints: string, ...glints: [number, number, number][]) =>
  square(
    32,
    ...Object.values(parts).map((d) => stroke(d, 1.5, 'white', 0.55)),
    stroke(hints, 1.8, 'ember'),
    ...glints.map(([x, y, size]) => at(x, y, spark(size, 'gold'))),
  );

/**
 * The veil has the portrait's own radius of 28, so it tints all of it and nothing outside. At
 * opacity 0 the portrait shows unchanged, which is how ziran1 gives the plain look.
 */
const sample = (veil: Paint, opacity: number, who = girl) =>
  square(56, roundPortrait(who, 28), disc(28, veil, opacity));

/**
 * Each colour has equal red, green and blue, so the portrait is truly grey. A veil could only tint
 * the coloured one, so heibai1 swaps the person and sets its veil to 0.
 */
const greyGirl: Person = {
  hair: '#2B2B2B',
  skin: '#E2E2E2',
  shirt: '#F6F6F6',
  cut: 'long',
  ground: ['#BDBDBD', '#5A5A5A'],
};

/**
 * The first eight use skin, the other settings use face, and the ten looks at the end use sample.
 * Veils stay between 0.3 and 0.38 where they show at all, which keeps the face beneath readable.
 */
export const faceFilter = {
  blurLevel_dark: skin('', [-5, 3, 9], [6, -8, 6]),
  colorLevel_dark: skin('M-15-10H-11M-13-12V-8M15 9H11', [6, 3, 7]),
  redLevel_dark: skin('M-8 4H-5M-8 6.5H-5M5 4H8M5 6.5H8'),
  eyeBright_dark: skin(
    'M-7-1.5Q-4.5-4-2-1.5Q-4.5 .5-7-1.5ZM2-1.5Q4.5-4 7-1.5Q4.5 .5 2-1.5Z',
    [10, -9, 8],
  ),
  sharpen_dark: skin(
    'M-14-12H-10M-14-12V-8M14-12H10M14-12V-8M-14 12H-10M-14 12V8M14 12H10M14 12V8',
  ),
  toothWhiten_dark: skin('M-4 7.5H4Q3.5 11 0 11T-4 7.5Z', [9, 8, 7]),
  removePouchStrength_dark: skin('M-7 1.5Q-4.5 3.5-2 1.5M2 1.5Q4.5 3.5 7 1.5'),
  removeNasolabialFoldsStrength_dark: skin('M-3.5 4Q-6 6.5-5.5 9M3.5 4Q6 6.5 5.5 9'),

  cheekThinning_dark: face(['outline'], 'M-14.5 3L-11.5 5.5L-14.5 8M14.5 3L11.5 5.5L14.5 8'),
  cheekV_dark: face([], 'M-9 2L0 14L9 2'),
  cheekNarrow_dark: face(['outline'], inwards),
  cheekSmall_dark: face(
    ['outline'],
    'M-13.5-12.5L-10.5-9.5M13.5-12.5L10.5-9.5M-13.5 12.5L-10.5 9.5M13.5 12.5L10.5 9.5',
  ),
  cheekShort_dark: face(['outline'], 'M11.5-11L13-8.5L14.5-11M11.5 11L13 8.5L14.5 11'),
  intensityCheekbones_dark: face([], 'M-9 2Q-6.5 3.5-5 2.5M9 2Q6.5 3.5 5 2.5'),
  intensityLowerJaw_dark: face([], 'M-9 4C-8 8-5 12-2 13M9 4C8 8 5 12 2 13'),
  eyeEnlarging_dark: face(['eyes'], outwards),
  intensityEyeCircle_dark: face(
    [],
    'M-7-1.5A2.5 2.5 0 1 0-2-1.5A2.5 2.5 0 1 0-7-1.5ZM2-1.5A2.5 2.5 0 1 0 7-1.5A2.5 2.5 0 1 0 2-1.5Z',
  ),
  intensityChin_dark: face([], 'M-4 12Q0 14.5 4 12'),
  intensityForehead_dark: face([], 'M-8-9Q0-17 8-9'),
  intensityNose_dark: face(['nose'], 'M-6 3L-3.5 4.5L-6 6M6 3L3.5 4.5L6 6'),
  intensityMouth_dark: face(['mouth'], 'M-8 7L-6 8.5L-8 10M8 7L6 8.5L8 10'),
  intensityLipThick_dark: face([], 'M-4 8Q-2 6.5 0 7.3Q2 6.5 4 8Q0 11.5-4 8Z'),
  intensityEyeHeight_dark: face(['eyes'], upAndDown),
  intensityCanthus_dark: face(['eyes'], 'M-2-1.5L0-.5L2-1.5'),
  intensityEyeLid_dark: face(['eyes'], 'M-7.5-3.5Q-4.5-6-1.5-3.5M1.5-3.5Q4.5-6 7.5-3.5'),
  intensityEyeSpace_dark: face(['eyes'], apart),
  intensityEyeRotate_dark: face(['eyes'], 'M-4-10A7 7 0 0 1 4-10M4.3-12.5V-10H1.8'),
  intensityLongNose_dark: face(['nose'], upAndDown),
  intensityPhiltrum_dark: face(['nose', 'mouth'], 'M0 5.5V7.3'),
  intensitySmile_dark: face([], 'M-4.5 6.5Q0 12 4.5 6.5'),
  intensityBrowHeight_dark: face(['brows'], upwards),
  intensityBrowSpace_dark: face(['brows'], apart),
  intensityBrowThick_dark: face(
    [],
    'M-7-5.5Q-4.5-8-2-6Q-4.5-6.5-7-5.5ZM2-6Q4.5-8 7-5.5Q4.5-6.5 2-6Z',
  ),

  ziran1: sample('#FFFFFF', 0),
  zhiganhui1: sample('#6B6A72', 0.38),
  mitao1: sample('#FF9A7A', 0.3),
  bailiang1: sample('#FFFFFF', 0.36),
  fennen1: sample('#FF7FB8', 0.3),
  lengsediao1: sample('#3F7BE0', 0.34),
  nuansediao1: sample('#FFB13F', 0.34),
  gexing1: sample('#7A2FE0', 0.36),
  xiaoqingxin1: sample('#5FE0A8', 0.32),
  heibai1: sample('#3A3A3A', 0, greyGirl),
};
