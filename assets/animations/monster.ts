/*
 * Draws a monster in several moods, as a still picture and as short animations. Its pieces are
 * strings of SVG round a common middle, and tables by mood supply eyes, mouth and plasters.
 * `monster` joins them into one picture, while `body` keeps the arms and eyes as parts of their
 * own, so that they can move. Each animation adds its props, marked `isFree`, and a movement for
 * the monster as a whole. Key frames count 30 to the second, so a change to a length has to go
 * with a change to its keys.
 */
import { at, disc, mirrored, path, stroke } from '../../tools/pictures/shapes';
import { can, chest, spark } from '../../tools/pictures/things';
import { animation, moving, type Part, still, swinging } from '../../tools/pictures/vector';

/** The monster that comes to live rooms for cans: round, greedy, and nobody's enemy. It fits a square of 160 points. */
export type Mood = 'healthy' | 'hurt' | 'weak' | 'fallen' | 'cheeky' | 'sooty';

const SIZE = 160;
const ink = '#3B2A3C';
const shade = '#5B37C4';

/**
 * Width and height are measured from the middle, so the oval is twice as wide and high as these
 * numbers.
 */
const oval = (x: number, y: number, width: number, height: number, fill: string, opacity = 1) =>
  `<ellipse cx="${x}" cy="${y}" rx="${width}" ry="${height}" fill="${fill}" fill-opacity="${opacity}"/>`;

/**
 * Horn, foot and arm are drawn for the left side only; `mirrored` and `other` supply the right.
 */
const horn = path('M-43-24C-58-36-62-54-53-66C-47-54-38-48-22-44Z', 'gold');
const foot = oval(-22, 52, 15, 8.5, shade);
const arm = path('M-48 8C-62 2-75 11-73 22C-71 32-57 34-45 27Z', 'violet');

/**
 * Later pieces cover earlier ones: the tuft lies behind the round body, and belly, spots and shine
 * lie on it.
 */
const trunk =
  path('M-11-44C-17-58-6-66-1-56C3-67 17-61 11-44Z', 'violet') +
  path('M0-50C35-50 60-25 60 8C60 39 39 54 0 54S-60 39-60 8C-60-25-35-50 0-50Z', 'violet') +
  path('M-36 41C-27 29 27 29 36 41C25 54-25 54-36 41Z', 'white', 0.24) +
  oval(31, -30, 5.5, 4.2, shade, 0.4) +
  oval(41, -20, 3.4, 3, shade, 0.4) +
  oval(-38, -22, 3.8, 3.2, shade, 0.4) +
  stroke('M-47-10C-42-26-32-35-20-40', 3.4, 'white', 0.28);

/**
 * The middle of the eye is at height -6, which is also the pivot of the eyes in `body`. If one
 * changes without the other, a blink slides up or down.
 */
const eye = (x: number) =>
  at(
    x,
    -6,
    oval(0, 0, 8.2, 9.2, ink) +
      at(2.6, -3.4, disc(3, 'white')) +
      at(-2.4, 4, disc(1.4, 'white', 0.7)),
  );

const squeezed = stroke('M13-13L25-6L13 1', 4, ink);
/**
 * A new mood needs an entry here, in `mouths` and in `marks`; the types insist on it. For `hurt`,
 * the squeezed eye is flipped and then moved by 40, so its tip goes from 25 to -25 and on to 15,
 * and points at the nose.
 */
const eyes: Record<Mood, string> = {
  healthy: mirrored(eye(-21)),
  hurt: eye(-21) + at(40, 0, `<g transform="scale(-1 1)">${squeezed}</g>`),
  weak:
    mirrored(eye(-21) + stroke('M-32-15Q-25-21-14-22', 3.6, ink)) +
    path('M-32 3C-27 10-27 15-31.5 15S-37 10-32 3Z', 'blue'),
  fallen: mirrored(stroke('M-28-13L-14 1M-14-13L-28 1', 4, ink)),
  cheeky: eye(-21) + stroke('M13-4Q21-12 29-4', 4, ink),
  sooty: mirrored(oval(-21, -6, 9, 10, '#FFFFFF') + at(-20, -5, disc(3, ink))),
};

const grin =
  path('M-18 11Q0 18 18 11Q16 31 0 31Q-16 31-18 11Z', '#4A1B42') +
  path('M-9 27Q0 19 9 27Q4 31 0 31Q-4 31-9 27Z', 'rose') +
  mirrored(path('M-14 12.4L-6.5 14.4L-10.6 20.4Z', 'white'));
const mouths: Record<Mood, string> = {
  healthy: grin,
  hurt: stroke('M-14 18Q-9 11-5 17Q0 23 5 17Q9 11 14 18', 3.4, ink),
  weak: stroke('M-11 22Q0 13 11 22', 3.4, ink),
  fallen:
    stroke('M-12 16Q0 20 12 16', 3.4, ink) +
    path('M1 18.2Q8 17.6 10 17C12 24 10 29 6 29S0 24 1 18.2Z', 'rose'),
  cheeky:
    grin +
    path('M-7 25Q0 21 7 25C8 35 5 39 0 39S-8 35-7 25Z', 'rose') +
    stroke('M0 27V33', 1.8, '#B02A62'),
  sooty: oval(0, 20, 7, 8, '#4A1B42'),
};

const cheeks = mirrored(oval(-36, 9, 7, 4.4, '#FF8E8E', 0.6));
/**
 * Drawn round its own middle, so that it turns on the spot before it is moved. The fill refers to
 * a gradient called `cream`, which the surrounding picture has to define.
 */
const plaster = (x: number, y: number, turn: number) =>
  at(
    x,
    y,
    '<rect x="-12" y="-4.5" width="24" height="9" rx="4.5" fill="url(#cream)"/><rect x="-4" y="-4.5" width="8" height="9" rx="1" fill="#E8A877"/>',
    { turn },
  );
/**
 * Not among the `marks`, because it appears only in the middle of an animation, when the bomb has
 * gone off.
 */
const soot =
  oval(-30, 24, 14, 10, ink, 0.5) +
  oval(26, -30, 17, 11, ink, 0.5) +
  oval(34, 26, 10, 8, ink, 0.45);
const marks: Record<Mood, string> = {
  healthy: '',
  hurt: plaster(24, -30, 24),
  weak: plaster(26, -30, 24) + plaster(-36, 26, -28),
  fallen: plaster(26, -30, 24) + plaster(-36, 26, -28),
  cheeky: '',
  sooty: '',
};

/**
 * Comes first wherever the monster is put together, so that the trunk covers the roots of the
 * horns and the tops of the feet.
 */
const back = mirrored(horn + foot);
/**
 * Leaves the eyes out, since `body` needs them as a part that can blink.
 */
const face = (mood: Mood) => cheeks + mouths[mood];

/** The monster as a still picture, which stands until the moving one has loaded. */
export const monster = (mood: Mood) =>
  at(0, 6, back + mirrored(arm) + trunk + marks[mood] + face(mood) + eyes[mood]);

/**
 * Flips one piece to the other side, where `mirrored` would give both in a single drawing and the
 * arms could not move separately.
 */
const other = (drawing: string) => `<g transform="scale(-1 1)">${drawing}</g>`;

/**
 * The arms come as left, then right. What is left out stays undefined, and that part has no
 * movement of its own.
 */
interface Gestures {
  arms?: Part['turn'][];
  blink?: Part['grow'];
}

/** The monster in parts that move by themselves. */
const body = (mood: Mood, { arms: [left, right] = [], blink }: Gestures = {}): Part[] => [
  { drawing: back },
  { drawing: arm, pivot: [-50, 18], turn: left },
  { drawing: other(arm), pivot: [50, 18], turn: right },
  { drawing: trunk + marks[mood] + face(mood) },
  { drawing: eyes[mood], pivot: [0, -6], grow: blink },
];

/**
 * Close to the soles, so that squashing and leaning leave the monster on the ground.
 */
const feet = [0, 58];
/**
 * The same 6 points down as in `monster`, so that the picture does not jump when the animation
 * takes its place.
 */
const stand = [0, 6];
const whole = [100, 100];

const star = (turn: number) => at(0, 0, spark(15, 'gold'), { turn });

/** Lights that scatter from the middle. */
const scattered = (count: number, start: number, drawing: string, far = 70): Part[] =>
  Array.from({ length: count }, (_, i) => {
    // Evenly round the circle, a little turned so that none flies exactly sideways.
    const angle = (i / count) * 2 * Math.PI + 0.4;
    const out = (way: number) => [Math.cos(angle) * way, Math.sin(angle) * way];
    return {
      drawing,
      isFree: true,
      shift: moving([start, out(12)], [start + 24, out(far)]),
      turn: moving([start, [0]], [start + 24, [140]]),
      fade: moving([start - 1, [0]], [start, [100]], [start + 12, [100]], [start + 26, [0]]),
    };
  });

/** Cans that spring up and fall. */
const fountain = (count: number, start: number): Part[] =>
  Array.from({ length: count }, (_, i) => {
    // From -0.5 to 0.5, in steps of five places so that neighbours in time fly apart: nine cans
    // take the places 0, 5, 1, 6, 2, 7, 3, 8, 4. The count must be above one, and no multiple of
    // five, or the cans would share places.
    const side = ((i * 5) % count) / (count - 1) - 0.5;
    // A can follows every 4 frames. Nine from frame 62 start until frame 94, and the last has
    // faded at 128.
    const begin = start + i * 4;
    const along = (way: number, height: number) => [side * way, height];
    return {
      drawing: at(0, 0, can(), { scale: 0.62, turn: side * 30 }),
      isFree: true,
      shift: swinging([begin, [0, 30]], [begin + 14, along(84, -52)], [begin + 32, along(128, 64)]),
      turn: swinging([begin, [0]], [begin + 32, [side * 260]]),
      fade: moving([begin - 1, [0]], [begin, [100]], [begin + 26, [100]], [begin + 34, [0]]),
    };
  });

/**
 * A jagged star whose corners lie in turn on the outer and the inner circle, beginning at the top.
 * Eleven points make 22 corners, the first at 0 and -78 for an outer radius of 78.
 */
const burst = (points: number, outer: number, inner: number) =>
  `M${Array.from({ length: points * 2 }, (_, i) => {
    const angle = (i / points) * Math.PI;
    const radius = i % 2 ? inner : outer;
    return `${(Math.sin(angle) * radius).toFixed(1)} ${(-Math.cos(angle) * radius).toFixed(1)}`;
  }).join('L')}Z`;

const bomb =
  disc(19, ink) +
  at(-6, -7, disc(5, 'white', 0.35)) +
  '<rect x="-5" y="-24" width="10" height="7" rx="2" fill="#6A5A70"/>' +
  stroke('M0-24Q2-33 10-33', 3, 'gold') +
  at(12, -33, spark(16, 'ember'));

/**
 * Two seconds are 60 frames, and the last keys repeat the first, so it can run again without a
 * jump. The right arm has the left one's angles with the opposite sign.
 */
const healthy = animation(
  SIZE,
  2,
  body('healthy', {
    arms: [
      swinging([0, [-6]], [15, [22]], [30, [-6]], [45, [22]], [60, [-6]]),
      swinging([0, [6]], [15, [-22]], [30, [6]], [45, [-22]], [60, [6]]),
    ],
    blink: moving([0, whole], [40, whole], [43, [100, 8]], [47, whole], [60, whole]),
  }),
  {
    pivot: feet,
    shift: swinging([0, stand], [15, [0, -2]], [30, stand], [45, [0, -2]], [60, stand]),
    grow: swinging(
      [0, [104, 95]],
      [15, [98, 103]],
      [30, [104, 95]],
      [45, [98, 103]],
      [60, [104, 95]],
    ),
  },
);

const hurt = animation(
  SIZE,
  2.4,
  body('hurt', {
    arms: [swinging([0, [-14]], [36, [4]], [72, [-14]]), swinging([0, [4]], [36, [16]], [72, [4]])],
    blink: moving([0, whole], [50, whole], [53, [100, 10]], [57, whole], [72, whole]),
  }),
  {
    pivot: feet,
    shift: still(stand),
    turn: swinging([0, [-4]], [36, [4]], [72, [-4]]),
    grow: swinging([0, whole], [18, [102, 97]], [36, whole], [54, [102, 97]], [72, whole]),
  },
);

/**
 * Shakes by 1.8 to either side up to frame 21, is back in the middle at 24 and rests until 48. The
 * constant 6 is the height of `stand`.
 */
const trembling = [0, 3, 6, 9, 12, 15, 18, 21, 24, 48].map((frame, i): [number, number[]] => [
  frame,
  [i === 0 || i >= 8 ? 0 : i % 2 ? 1.8 : -1.8, 6],
]);
const weak = animation(
  SIZE,
  1.6,
  [
    ...body('weak', { arms: [still([-24]), still([24])] }),
    ...[0, 1, 2].map(
      (i): Part => ({
        drawing: at(0, -14, star(0)),
        isFree: true,
        pivot: [0, 0],
        shift: swinging(
          ...[0, 12, 24, 36, 48].map((frame): [number, number[]] => {
            // One round in 48 frames, with the three stars a third of a circle apart. The flat
            // ellipse looks like a ring seen from the side: the first star is at 42 and -44 in
            // frame 0, and at 0 and -35 in frame 12. Frame 48 meets frame 0 again.
            const angle = (frame / 48 + i / 3) * 2 * Math.PI;
            return [frame, [Math.cos(angle) * 42, -44 + Math.sin(angle) * 9]];
          }),
        ),
      }),
    ),
  ],
  { pivot: feet, shift: moving(...trembling), grow: still([103, 94]) },
);

/** The monster faints, the cans that it has eaten come back, and it leaves its treasure behind. */
const fallen = animation(
  SIZE,
  7.5,
  [
    ...body('fallen', { arms: [still([-34]), still([34])] }).map((part) => ({
      ...part,
      fade: moving([0, [100]], [58, [100]], [66, [0]]),
    })),
    ...scattered(9, 60, star(0)),
    ...fountain(9, 62),
    {
      drawing: at(0, 0, chest('violet'), { scale: 1.7 }),
      isFree: true,
      pivot: [0, 34],
      shift: moving([104, [0, -130]], [120, [0, 14]], [127, [0, 2]], [134, [0, 14]]),
      grow: moving([104, whole], [119, whole], [122, [112, 86]], [130, whole], [225, whole]),
      fade: moving([103, [0]], [105, [100]]),
    },
    ...[132, 164, 196].flatMap((start) => scattered(6, start, star(20), 78)),
  ],
  {
    pivot: feet,
    shift: still(stand),
    turn: moving([0, [0]], [8, [-12]], [16, [9]], [24, [-5]], [32, [0]]),
    grow: moving([0, whole], [10, [96, 106]], [24, [112, 82]], [52, [110, 84]], [60, [40, 40]]),
  },
);

/** Nobody has caught it: it sticks out its tongue and hops away. */
const cheeky = animation(
  SIZE,
  4.5,
  body('cheeky', {
    arms: [
      swinging([0, [0]], [10, [34]], [20, [0]], [30, [34]], [40, [0]], [50, [34]], [60, [0]]),
      swinging([0, [0]], [10, [-34]], [20, [0]], [30, [-34]], [40, [0]], [50, [-34]], [60, [0]]),
    ],
  }),
  {
    pivot: feet,
    shift: swinging(
      [0, stand],
      [66, stand],
      [78, [16, -34]],
      [88, [28, -10]],
      [100, [42, -42]],
      [112, [52, -34]],
    ),
    turn: swinging([0, [-5]], [20, [5]], [40, [-5]], [60, [5]], [112, [14]]),
    grow: swinging(
      [0, whole],
      [66, [106, 92]],
      [78, [74, 78]],
      [88, [58, 52]],
      [100, [34, 36]],
      [114, [0, 0]],
    ),
  },
);

/**
 * Three puffs that start 6 frames apart, at 34, 40 and 46, once the flash is fading. The outer two
 * drift away from the middle one, and the last is gone at frame 80, just before the end at 81.
 */
const smoke = [-30, 4, 34].map(
  (x, i): Part => ({
    drawing: oval(x, -40, 11, 9, '#B9AEC4', 0.7),
    isFree: true,
    pivot: [x, -40],
    shift: moving([34 + i * 6, [0, 8]], [74 + i * 3, [i * 5 - 5, -30]]),
    grow: moving([34 + i * 6, [20, 20]], [74 + i * 3, [130, 130]]),
    fade: moving([34 + i * 6, [0]], [42 + i * 6, [90]], [74 + i * 3, [0]]),
  }),
);

/**
 * The bomb lands at frame 13 and fades by 14, while three flashes open from frame 12 on, the
 * largest behind. The soot appears at frames 15 and 16, under the growing flashes, and the squash
 * at 17 answers the blow. These times depend on each other and have to be moved together.
 */
const thrown = animation(
  SIZE,
  2.7,
  [
    ...body('sooty', {
      arms: [
        moving([14, [0]], [20, [50]], [60, [30]]),
        moving([14, [0]], [20, [-50]], [60, [-30]]),
      ],
      blink: moving(
        [0, whole],
        [50, whole],
        [53, [100, 10]],
        [57, whole],
        [61, [100, 10]],
        [65, whole],
      ),
    }),
    { drawing: soot, fade: moving([15, [0]], [16, [100]]) },
    ...smoke,
    {
      drawing: bomb,
      isFree: true,
      shift: moving([0, [36, -110]], [13, [0, -18]]),
      turn: moving([0, [-70]], [13, [0]]),
      fade: moving([12, [100]], [14, [0]]),
    },
    ...[
      { drawing: path(burst(11, 78, 48), 'ember'), late: 0 },
      { drawing: path(burst(11, 56, 34), 'gold'), late: 1 },
      { drawing: path(burst(9, 32, 20), 'white'), late: 2 },
    ].map(
      ({ drawing, late }): Part => ({
        drawing,
        isFree: true,
        grow: moving([12 + late, [0, 0]], [20 + late, whole], [36 + late, [112, 112]]),
        turn: moving([12, [-20]], [38, [14]]),
        fade: moving([13, [100]], [28 - late * 2, [100]], [42 - late * 3, [0]]),
      }),
    ),
    ...scattered(8, 16, star(0), 78),
  ],
  {
    pivot: feet,
    shift: moving(
      [0, stand],
      [12, stand],
      [16, [0, 14]],
      [24, [-4, 2]],
      [30, [4, 6]],
      [36, [-3, 6]],
      [44, stand],
    ),
    grow: moving([0, whole], [12, [98, 104]], [17, [122, 70]], [28, [94, 108]], [40, whole]),
  },
);

/**
 * Named after the moods except for `bomb`, which shows the `sooty` face; there is no key `sooty`.
 * They are built once, when the module loads.
 */
export const monsterAnimations = { healthy, hurt, weak, fallen, cheeky, bomb: thrown };
