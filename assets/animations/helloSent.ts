/*
 * A greeting leaves: a bubble with a heart springs up, rings of voice run outwards, lights scatter.
 */

import { moving, still, type Value } from '../../tools/pictures/vector';

const size = 375;
/**
 * In frames: at 30 a second, 1.6 seconds.
 */
const length = 48;

type Numbers = number[];

interface Placing {
  opacity?: Value;
  position?: Value;
  scale?: Value;
  rotation?: Value;
}

/**
 * One shape layer of a Lottie file, placed in the middle unless told otherwise. Shapes are drawn
 * round their own origin, and the group's transform has to stay its last item. Layers exist from
 * the first frame to the last, so a late one must hide itself by opacity or scale.
 */
const layer = (
  ind: number,
  shapes: object[],
  {
    opacity = still(100),
    position = still([size / 2, size / 2]),
    scale = still([100, 100]),
    rotation = still(0),
  }: Placing,
) => ({
  ind,
  ty: 4,
  ks: { o: opacity, p: position, s: scale, r: rotation, a: still([0, 0]) },
  shapes: [
    {
      ty: 'gr',
      it: [
        ...shapes,
        {
          ty: 'tr',
          p: still([0, 0]),
          a: still([0, 0]),
          s: still([100, 100]),
          r: still(0),
          o: still(100),
        },
      ],
    },
  ],
  ip: 0,
  op: length,
  st: 0,
});

/**
 * Lottie counts colour channels from 0 to 1, not to 255.
 */
const ember = [0.94, 0.28, 0.42, 1];
const violet = [0.61, 0.42, 1, 1];
const gold = [1, 0.83, 0.5, 1];

const fill = (colour: Numbers) => ({ ty: 'fl', c: still(colour), o: still(100) });

/**
 * Grows from 90 to 340 across in 30 frames while its line thins from 9 to 1. The opacity of 0 at
 * the first key keeps it unseen until then.
 */
const ring = (ind: number, colour: Numbers, start: number) =>
  layer(
    ind,
    [
      { ty: 'el', p: still([0, 0]), s: moving([start, [90, 90]], [start + 30, [340, 340]]) },
      { ty: 'st', c: still(colour), o: still(100), w: moving([start, [9]], [start + 30, [1]]) },
    ],
    { opacity: moving([start, [0]], [start + 4, [80]], [start + 30, [0]]) },
  );

const spark = (ind: number, angle: number) => {
  // A point at this distance from the middle, along the spark's angle.
  const at = (distance: number) => [
    size / 2 + Math.cos(angle) * distance,
    size / 2 + Math.sin(angle) * distance,
  ];
  return layer(
    ind,
    [
      {
        ty: 'sr',
        sy: 1,
        pt: still(4),
        p: still([0, 0]),
        r: still(0),
        ir: still(4),
        or: still(15),
        is: still(0),
        os: still(0),
      },
      fill(gold),
    ],
    {
      position: moving([8, at(50)], [36, at(150)]),
      scale: moving([8, [0, 0]], [18, [100, 100]], [38, [0, 0]]),
      rotation: moving([8, [0]], [38, [120]]),
    },
  );
};

/**
 * The three lists run in step, one entry for each corner. `i` and `o` are the handles before and
 * after it, measured from the corner itself.
 */
const outline = (v: Numbers[], i: Numbers[], o: Numbers[]) => ({
  ty: 'sh',
  ks: { a: 0, k: { c: true, v, i, o } },
});

const heart = outline(
  [
    [0, 30],
    [-32, -10],
    [0, -20],
    [32, -10],
  ],
  [
    [17, -12],
    [0, 17],
    [-5, -9],
    [0, -24],
  ],
  [
    [-17, -12],
    [0, -24],
    [5, -9],
    [0, 17],
  ],
);

/**
 * Handles of no length make straight edges.
 */
const corner = [0, 0];
const tail = outline(
  [
    [-44, 30],
    [-56, 66],
    [-8, 46],
  ],
  [corner, corner, corner],
  [corner, corner, corner],
);

/**
 * Heart and bubble share this, `rise` and `leave`; separate timings would pull them apart.
 */
const pop = moving(
  [2, [0, 0]],
  [14, [112, 112]],
  [20, [100, 100]],
  [38, [100, 100]],
  [47, [60, 60]],
);
const rise = moving([30, [size / 2, size / 2]], [47, [size / 2, size / 2 - 90]]);
const leave = moving([0, [100]], [36, [100]], [47, [0]]);

/**
 * The first layer lies on top, hence the heart before its bubble. Each `ind` is used once: the
 * sparks take 3 to 8, about 60 degrees apart, and the rings follow.
 */
export const helloSent = {
  v: '5.7.0',
  fr: 30,
  ip: 0,
  op: length,
  w: size,
  h: size,
  assets: [],
  layers: [
    layer(1, [heart, fill(ember)], { scale: pop, position: rise, opacity: leave }),
    layer(
      2,
      [
        { ty: 'rc', p: still([0, 0]), s: still([130, 104]), r: still(40) },
        tail,
        fill([1, 1, 1, 1]),
      ],
      { scale: pop, position: rise, opacity: leave },
    ),
    ...[0, 1, 2, 3, 4, 5].map((i) => spark(3 + i, i * 1.047 + 0.4)),
    ring(9, ember, 4),
    ring(10, violet, 12),
  ],
};
