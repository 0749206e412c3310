/*
 * Builds the vector animations of gifts on a square stage whose origin is the middle and whose y
 * grows downwards. `figure` reduces a named drawing to bare paths, helpers such as `burst` and
 * `drifting` give these strings key frames, and `celebrate`, `travel` and `fireworks` hand the
 * resulting parts to `animation`. `giftAnimation` picks a scene by name and passes its length from
 * `sceneSeconds`, while `builtInAnimations` sends the simpler gifts through `celebrate` at its
 * default length. Chance plays no part: places come from `scattered`, so a gift looks the same
 * each time it is built.
 */
import { Resvg } from '@resvg/resvg-js';
import { art, at, disc } from '../../tools/pictures/shapes';
import { heart, spark } from '../../tools/pictures/things';
import type { Tone } from '../../tools/pictures/tones';
import { animation, moving, type Part, still, swinging } from '../../tools/pictures/vector';
import { builtInGifts } from '../builtInGifts';
import { type GiftScene, sceneSeconds } from '../giftScenes';

/* What large gifts look like when they fill the stage of a live room: a square as wide as the screen. */

const SIZE = 375;
const FRAMES = 30;
type Place = [x: number, y: number];
type Keys = [frame: number, value: number[]][];

/** One of the colourful drawings, in the plain lines that can move. */
function figure(name: string, size: number): string {
  // Takes off the outer group, so whatever was set on that group's tag does not come along.
  const body = art(name, 32).replace(/^<g[^>]*>|<\/g>$/g, '');
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="32" height="32">${body}</svg>`;
  const font = { loadSystemFonts: false };
  // Resvg writes circles and other shapes out as paths, and only path tags are kept. A drawing
  // without them ends as an empty string, not as an error.
  const lines = new Resvg(svg, { font }).toString().match(/<path[^>]*>/g) ?? [];
  // Puts the middle of the 32-unit drawing on the origin, round which parts turn and grow. At size
  // 196 the scale is 6.125 and the shift -98.
  return at(-size / 2, -size / 2, lines.join(''), { scale: size / 32 });
}

/** The same numbers at every start, but no two neighbours alike. */
const scattered = (i: number, among: number) => ((i * 0.618_034 + 0.13) % 1) * among;

/** Soft light behind whatever stands in the middle. */
const glow = (tone: Tone, end: number): Part[] =>
  [170, 154, 138, 122, 106, 90, 74, 58].map((radius, i) => ({
    drawing: disc(radius, tone, 0.055),
    grow: swinging([0, [0, 0]], [12 + i, [104, 104]], [end - 14, [92, 92]], [end, [0, 0]]),
  }));

/** Small things that spring out of the middle and sink. */
const burst = (drawings: readonly string[], start: number, count = 14, from: Place = [0, 0]) =>
  Array.from({ length: count }, (_, i): Part => {
    // The start frame also serves as an angle in radians, so two bursts in one scene do not fly
    // along the same lines.
    const angle = (i / count) * 2 * Math.PI + start;
    // Between 96 and 170 from where it springs. With the last 6 percent of the way that is 180 at
    // most, still inside the half stage of 187.5 when it starts in the middle.
    const far = 96 + scattered(i, 74);
    const out = (way: number, sink: number) => [
      from[0] + Math.cos(angle) * far * way,
      from[1] + Math.sin(angle) * far * way + sink,
    ];
    return {
      drawing: drawings[i % drawings.length] ?? '',
      shift: moving([start, out(0.2, 0)], [start + 24, out(1, 0)], [start + 50, out(1.06, 40)]),
      turn: moving([start, [0]], [start + 50, [i % 2 ? 130 : -130]]),
      grow: moving(
        [start, [0, 0]],
        [start + 10, [100, 100]],
        [start + 30, [100, 100]],
        [start + 50, [0, 0]],
      ),
    };
  });

/** Small things that rise through the whole stage, or fall. */
const drifting = (drawings: readonly string[], frames: number, count = 16, falls = false) =>
  Array.from({ length: count }, (_, i): Part => {
    // A piece needs 70 frames for its way, so it starts early enough to finish by the end. In 120
    // frames the first one starts at 6.5. The scene has to be longer than 70 frames.
    const start = scattered(i, frames - 70);
    // Another index than for the start, or place and time would go together and the pieces would
    // form a slanted line.
    const x = scattered(i * 3 + 1, SIZE) - SIZE / 2;
    // 217.5 from the middle, 30 beyond the edge, so that small pieces neither appear nor vanish in
    // sight.
    const [low, high] = falls ? [-SIZE * 0.58, SIZE * 0.58] : [SIZE * 0.58, -SIZE * 0.58];
    const steps = [0, 0.25, 0.5, 0.75, 1];
    return {
      drawing: drawings[i % drawings.length] ?? '',
      shift: {
        a: 1,
        k: steps.map((part, step) => ({
          t: start + part * 70,
          s: [x + (step % 2 ? 16 : -16), low + (high - low) * part],
          i: { x: [0.6], y: [0.6] },
          o: { x: [0.4], y: [0.4] },
        })),
      },
      turn: swinging([start, [-18]], [start + 35, [18]], [start + 70, [-18]]),
    };
  });

/** Comes up in the middle, sways, and leaves upwards. */
function honoured(name: string, end: number): Part {
  const sway: Keys = [];
  // Stops before the last 14 frames, which belong to the way out. With 120 frames the keys are 16,
  // 34, 52, 70 and 88; a key at or after the end would put the list out of order.
  for (let frame = 16, i = 0; frame < end - 14; frame += 18, i += 1)
    sway.push([frame, [i % 2 ? 6 : -6]]);
  return {
    drawing: figure(name, 196),
    pivot: [0, 90],
    turn: swinging([0, [-20]], ...sway, [end, [0]]),
    grow: moving(
      [2, [0, 0]],
      [16, [112, 112]],
      [23, [100, 100]],
      [end - 14, [100, 100]],
      [end, [30, 30]],
    ),
    shift: moving([end - 14, [0, 0]], [end, [0, -210]]),
  };
}

const hearts = [heart(26, 'rose'), heart(18, 'ember'), heart(22, 'violet')];
const sparks = [spark(30, 'gold'), spark(20, 'white'), spark(24, 'cream')];
const confetti = (['rose', 'gold', 'mint', 'blue', 'violet'] as const).map((tone, i) =>
  i % 2 ? disc(5, tone) : at(0, 0, spark(24, tone)),
);
/**
 * One drawing in several sizes; `burst` and `drifting` go round the list, so even a single size is
 * enough for them.
 */
const bits = (name: string, ...sizes: number[]) => sizes.map((size) => figure(name, size));
/** The drawn ones are for white paper. */
const notes = bits('musical-notes', 36, 28).map((note, i) =>
  note.replaceAll(/fill="#\w+"/g, `fill="${i ? '#FFD98A' : '#E6D8FF'}"`),
);

/**
 * `tone` colours the light, `bits` spring out in both bursts, and `drifts` cross the stage.
 * `falls` has an effect only together with `drifts`.
 */
interface Festive {
  tone: Tone;
  bits: readonly string[];
  drifts?: readonly string[];
  falls?: boolean;
  seconds?: number;
}

/**
 * Parts are listed from back to front, so the second burst passes before the gift. It runs from
 * frame 48 to 98, which takes a scene of at least 3.3 seconds.
 */
const celebrate = (name: string, { tone, bits: small, drifts, falls, seconds = 4 }: Festive) => {
  const end = seconds * FRAMES;
  return animation(SIZE, seconds, [
    ...glow(tone, end),
    ...(drifts ? drifting(drifts, end, 16, falls) : []),
    ...burst(small, 10),
    honoured(name, end),
    ...burst(small, 48, 10),
  ]);
};

interface Journey {
  size: number;
  way: Keys;
  turn?: Keys;
  trail: readonly string[];
  seconds: number;
}

/** Crosses the stage, and leaves something shining where it was. */
const travel = (name: string, { size, way, turn, trail, seconds }: Journey) => {
  // Four places on each leg between two keys, each with the frame that belongs to it. The rocket's
  // first leg, from frame 0 to 38, gives its first place at frame 5.7, 15 percent along the way.
  // The last key starts no leg and is left out.
  const places = way.slice(0, -1).flatMap(([frame, [x = 0, y = 0]], i) => {
    const [next = frame, [toX = x, toY = y] = []] = way[i + 1] ?? [];
    return [0.15, 0.4, 0.65, 0.9].map(
      (part) =>
        [frame + (next - frame) * part, x + (toX - x) * part, y + (toY - y) * part] as const,
    );
  });
  // Takes drawing, turn and growth from `burst` but replaces its shift: instead of flying
  // outwards, the pieces sink by 26 to 70 and stray at most 30 to either side.
  return animation(SIZE, seconds, [
    ...places.flatMap(([frame, x, y], i) =>
      burst(trail, frame, 4, [x, y]).map((part, place) => ({
        ...part,
        shift: moving(
          [frame, [x, y]],
          [frame + 44, [x + scattered(i + place, 60) - 30, y + 26 + scattered(place, 44)]],
        ),
      })),
    ),
    {
      drawing: figure(name, size),
      shift: swinging(...way),
      turn: turn ? swinging(...turn) : still(0),
    },
  ]);
};

/**
 * The frame is that of the explosion. Its light sets out 14 frames earlier, so no shell may come
 * before frame 14, and the last burst ends at frame 148.
 */
const shells: [frame: number, x: number, y: number, tone: Tone][] = [
  [14, -84, -70, 'rose'],
  [30, 92, -104, 'gold'],
  [48, -8, -30, 'blue'],
  [66, -112, 36, 'violet'],
  [82, 104, 22, 'mint'],
  [98, 0, -96, 'ember'],
];
const fireworks = (seconds: number) =>
  animation(
    SIZE,
    seconds,
    shells.flatMap(([frame, x, y, tone]): Part[] => [
      {
        drawing: disc(5, 'cream'),
        shift: moving([frame - 14, [x * 0.4, SIZE / 2]], [frame, [x, y]]),
        fade: moving([frame - 14, [0]], [frame - 12, [100]], [frame, [100]], [frame + 2, [0]]),
      },
      {
        drawing: disc(72, tone, 0.45),
        shift: still([x, y]),
        grow: moving([frame, [0, 0]], [frame + 12, [100, 100]]),
        fade: moving([frame, [100]], [frame + 18, [0]]),
      },
      ...burst([spark(40, tone), disc(6, tone), spark(26, 'cream')], frame, 20, [x, y]),
    ]),
  );

/**
 * 45 beyond the edge of the stage, for the middle of a figure that comes or goes.
 */
const high = SIZE * 0.62;
/**
 * Functions, so that a scene is put together only when it is asked for. The type demands an entry
 * for each `GiftScene`.
 */
const scenes: Record<GiftScene, (seconds: number) => object> = {
  plush_bear: (seconds) => celebrate('teddy-bear', { tone: 'gold', bits: hearts, seconds }),
  bouquet: (seconds) =>
    celebrate('bouquet', { seconds, tone: 'rose', bits: hearts, drifts: bits('hibiscus', 26, 20) }),
  cake: (seconds) =>
    celebrate('birthday-cake', {
      seconds,
      tone: 'ember',
      bits: confetti,
      drifts: confetti,
      falls: true,
    }),
  guitar: (seconds) =>
    celebrate('guitar', { tone: 'violet', bits: sparks, seconds, drifts: notes }),
  lucky_cat: (seconds) =>
    celebrate('smiling-cat-with-heart-eyes', {
      seconds,
      tone: 'gold',
      bits: sparks,
      drifts: bits('coin', 28),
      falls: true,
    }),
  crown: (seconds) =>
    celebrate('crown', {
      tone: 'gold',
      bits: sparks,
      seconds,
      drifts: [...sparks, ...confetti],
      falls: true,
    }),
  blossom: (seconds) =>
    celebrate('cherry-blossom', {
      tone: 'rose',
      bits: sparks,
      seconds,
      drifts: bits('cherry-blossom', 30, 20),
      falls: true,
    }),
  portrait: (seconds) =>
    celebrate('framed-picture', { seconds, tone: 'blue', bits: sparks, drifts: hearts }),
  fireworks,
  // The keys of a journey are fixed frames that do not stretch with `seconds`: this one needs 112
  // frames, or 3.8 seconds. Between frames 38 and 70 it hardly advances and trembles instead.
  rocket: (seconds) =>
    travel('rocket', {
      size: 216,
      trail: [...sparks, spark(40, 'ember')],
      seconds,
      way: [
        [0, [-high, high]],
        [38, [-36, 36]],
        [70, [-20, 20]],
        [112, [high, -high]],
      ],
      turn: [
        [38, [0]],
        [46, [-5]],
        [54, [5]],
        [62, [-5]],
        [70, [0]],
      ],
    }),
  balloon: (seconds) =>
    travel('balloon', {
      size: 232,
      trail: hearts,
      seconds,
      way: [
        [0, [-70, high]],
        [50, [40, 60]],
        [104, [-30, -50]],
        [160, [60, -high]],
      ],
    }),
  lantern: (seconds) =>
    travel('red-paper-lantern', {
      size: 190,
      trail: [spark(22, 'gold'), disc(3.5, 'gold')],
      seconds,
      way: [
        [0, [60, high]],
        [44, [-30, 50]],
        [88, [36, -60]],
        [130, [-20, -high]],
      ],
    }),
  unicorn: (seconds) =>
    celebrate('unicorn', {
      tone: 'violet',
      bits: confetti,
      seconds,
      drifts: [...sparks, ...hearts],
      falls: true,
    }),
  dolphin: (seconds) =>
    travel('dolphin', {
      size: 190,
      trail: [disc(5, 'blue'), disc(3.5, 'sea'), spark(20, 'white')],
      seconds,
      way: [
        [0, [high, 120]],
        [30, [60, -70]],
        [58, [-60, -60]],
        [90, [-high, 130]],
      ],
    }),
};

/**
 * Looks only at the object's own keys, so a name such as `toString` finds no scene.
 */
const isScene = (name: string): name is GiftScene => Object.hasOwn(scenes, name);

/** Drawn when it is asked for; nothing for a name that no gift has. */
export const giftAnimation = (name: string) =>
  isScene(name) ? scenes[name](sceneSeconds[name]) : undefined;

/**
 * The second value of a built-in gift has to be one of these keys.
 */
const springing = { hearts, sparks, confetti, notes };

/** The animations that come with the app, by the name of their gift. */
export const builtInAnimations = () =>
  Object.entries(builtInGifts).map(
    ([name, [drawing, small]]) =>
      [name, celebrate(drawing, { tone: 'gold', bits: springing[small] })] as const,
  );
