import { type Person, person } from '../../tools/pictures/creatures';
import { gradient, type Picture, square } from '../../tools/pictures/picture';
import { at, box, disc, stroke } from '../../tools/pictures/shapes';
import { spark } from '../../tools/pictures/things';
import type { Paint } from '../../tools/pictures/tones';

/** A quiet face in lines; what a setting changes is lit. On a 32-point square. */
const parts = {
  outline: 'M-10-3C-10-11-6-13 0-13S10-11 10-3C10 5 6 13 0 13S-10 5-10-3Z',
  brows: 'M-7-5.500Q-4.500-7.500-2-6M2-6Q4.500-7.500 7-5.500',
  eyes: 'M-7-1.500Q-4.500-4-2-1.500Q-4.500 .5-7-1.500ZM2-1.500Q4.500-4 7-1.500Q4.500 .5 2-1.500Z',
  nose: 'M0-1V3.500Q0 4.500-1.500 4.500',
  mouth: 'M-3.500 8Q0 10 3.500 8',
};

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
const inwards = 'M-14.500-2.500L-12 0L-14.500 2.500M14.500-2.500L12 0L14.500 2.500';
const outwards = 'M-12-2.500L-14.500 0L-12 2.500M12-2.500L14.500 0L12 2.500';
const upwards = 'M11.500-8L13-10.500L14.500-8M13-10V-4';
const upAndDown = 'M11.500-2.500L13-5L14.500-2.500M11.500 2.500L13 5L14.500 2.500M13-4V4';
const apart = 'M-4-10.300H4M-2.300-12L-4-10.300L-2.300-8.600M2.300-12L4-10.300L2.300-8.600';

const skin = (hints: string, ...glints: [number, number, number][]) =>
  square(
    32,
    ...Object.values(parts).map((d) => stroke(d, 1.5, 'white', 0.55)),
    stroke(hints, 1.8, 'ember'),
    ...glints.map(([x, y, size]) => at(x, y, spark(size, 'gold'))),
  );

const look: Person = { hair: '#4A2545', skin: '#FFDCC4', shirt: '#FFF1E8', cut: 'long' };
const greyLook: Person = { hair: '#2B2B2B', skin: '#E2E2E2', shirt: '#F6F6F6', cut: 'long' };

const sample = (veil: Paint, opacity: number, colours = ['#F7A8B8', '#B4527F'], who = look) =>
  square(
    56,
    '<clipPath id="c"><circle r="28"/></clipPath><g clip-path="url(#c)">',
    box(56, 56, 0, gradient(colours)),
    at(0, 5, person(who), { scale: 0.4 }),
    disc(28, veil, opacity),
    '</g>',
  );

export const faceFilter = {
  blurLevel_dark: skin('', [-5, 3, 9], [6, -8, 6]),
  colorLevel_dark: skin('M-15-10H-11M-13-12V-8M15 9H11', [6, 3, 7]),
  redLevel_dark: skin('M-8 4H-5M-8 6.500H-5M5 4H8M5 6.500H8'),
  eyeBright_dark: skin(
    'M-7-1.500Q-4.500-4-2-1.500Q-4.500 .5-7-1.500ZM2-1.500Q4.500-4 7-1.500Q4.500 .5 2-1.500Z',
    [10, -9, 8],
  ),
  sharpen_dark: skin(
    'M-14-12H-10M-14-12V-8M14-12H10M14-12V-8M-14 12H-10M-14 12V8M14 12H10M14 12V8',
  ),
  toothWhiten_dark: skin('M-4 7.500H4Q3.500 11 0 11T-4 7.500Z', [9, 8, 7]),
  removePouchStrength_dark: skin('M-7 1.500Q-4.500 3.500-2 1.500M2 1.500Q4.500 3.500 7 1.500'),
  removeNasolabialFoldsStrength_dark: skin('M-3.500 4Q-6 6.500-5.500 9M3.500 4Q6 6.500 5.500 9'),

  cheekThinning_dark: face(
    ['outline'],
    'M-14.500 3L-11.500 5.500L-14.500 8M14.500 3L11.500 5.500L14.500 8',
  ),
  cheekV_dark: face([], 'M-9 2L0 14L9 2'),
  cheekNarrow_dark: face(['outline'], inwards),
  cheekSmall_dark: face(
    ['outline'],
    'M-13.500-12.500L-10.500-9.500M13.500-12.500L10.500-9.500M-13.500 12.500L-10.500 9.500M13.500 12.500L10.500 9.500',
  ),
  cheekShort_dark: face(['outline'], 'M11.500-11L13-8.500L14.500-11M11.500 11L13 8.500L14.500 11'),
  intensityCheekbones_dark: face([], 'M-9 2Q-6.500 3.500-5 2.500M9 2Q6.500 3.500 5 2.500'),
  intensityLowerJaw_dark: face([], 'M-9 4C-8 8-5 12-2 13M9 4C8 8 5 12 2 13'),
  eyeEnlarging_dark: face(['eyes'], outwards),
  intensityEyeCircle_dark: face(
    [],
    'M-7-1.500A2.500 2.500 0 1 0-2-1.500A2.500 2.500 0 1 0-7-1.500ZM2-1.500A2.500 2.500 0 1 0 7-1.500A2.500 2.500 0 1 0 2-1.500Z',
  ),
  intensityChin_dark: face([], 'M-4 12Q0 14.500 4 12'),
  intensityForehead_dark: face([], 'M-8-9Q0-17 8-9'),
  intensityNose_dark: face(['nose'], 'M-6 3L-3.500 4.500L-6 6M6 3L3.500 4.500L6 6'),
  intensityMouth_dark: face(['mouth'], 'M-8 7L-6 8.500L-8 10M8 7L6 8.500L8 10'),
  intensityLipThick_dark: face([], 'M-4 8Q-2 6.500 0 7.300Q2 6.500 4 8Q0 11.500-4 8Z'),
  intensityEyeHeight_dark: face(['eyes'], upAndDown),
  intensityCanthus_dark: face(['eyes'], 'M-2-1.500L0-.5L2-1.500'),
  intensityEyeLid_dark: face(
    ['eyes'],
    'M-7.500-3.500Q-4.500-6-1.500-3.500M1.500-3.500Q4.500-6 7.500-3.500',
  ),
  intensityEyeSpace_dark: face(['eyes'], apart),
  intensityEyeRotate_dark: face(['eyes'], 'M-4-10A7 7 0 0 1 4-10M4.300-12.500V-10H1.800'),
  intensityLongNose_dark: face(['nose'], upAndDown),
  intensityPhiltrum_dark: face(['nose', 'mouth'], 'M0 5.500V7.300'),
  intensitySmile_dark: face([], 'M-4.500 6.500Q0 12 4.500 6.500'),
  intensityBrowHeight_dark: face(['brows'], upwards),
  intensityBrowSpace_dark: face(['brows'], apart),
  intensityBrowThick_dark: face(
    [],
    'M-7-5.500Q-4.500-8-2-6Q-4.500-6.500-7-5.500ZM2-6Q4.500-8 7-5.500Q4.500-6.500 2-6Z',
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
  heibai1: sample('#3A3A3A', 0, ['#BDBDBD', '#5A5A5A'], greyLook),
};
