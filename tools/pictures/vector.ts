import { type Tone, tones } from './tones';

/*
 * Drawings that move, in the JSON form that vector-animation players read. A drawing is SVG as `shapes` and `things` give
 * it: paths without arcs, circles, ellipses, boxes and groups, in the colours of all pictures.
 */

type Numbers = number[];
type Keys = [frame: number, value: Numbers][];

export const still = (k: number | Numbers) => ({ a: 0, k });

const eased =
  (arrival: number, start: number) =>
  (...keys: Keys) => ({
    a: 1,
    k: keys.map(([t, s]) => ({
      t,
      s,
      i: { x: [arrival], y: [1] },
      o: { x: [start], y: [0] },
    })),
  });

/** Goes from value to value at the given frames, fast at first and soft at the end. */
export const moving = eased(0.2, 0.4);
/** Starts as softly as it ends. */
export const swinging = eased(0.6, 0.4);

export type Value = ReturnType<typeof still> | ReturnType<typeof moving>;

interface Outline {
  /** Closed. */
  c: boolean;
  v: Numbers[];
  /** Where the line comes from and goes to at each corner, seen from there. */
  i: Numbers[];
  o: Numbers[];
}

const from = ([x = 0, y = 0]: Numbers, [ox = 0, oy = 0]: Numbers) => [x - ox, y - oy];
const between = ([x = 0, y = 0]: Numbers, [tx = 0, ty = 0]: Numbers, part: number) => [
  x + (tx - x) * part,
  y + (ty - y) * part,
];

function outlinesOf(d: string): Outline[] {
  const tokens = d.match(/[a-z]|-?\d*\.?\d+/gi) ?? [];
  const number = () => Number(tokens.shift());
  const point = () => [number(), number()];
  const outlines: Outline[] = [];
  let here: Numbers = [0, 0];
  /** The control point that the next curve may go on from. */
  let control = here;
  let middle = here;
  let command = '';

  function begin(at: Numbers) {
    outlines.push({ c: false, v: [at], i: [[0, 0]], o: [[0, 0]] });
    here = at;
    // Further points after the first one are lines.
    command = 'L';
  }
  function curve(first: Numbers, second: Numbers, to: Numbers) {
    const outline = outlines.at(-1);
    if (!outline) return;
    outline.o[outline.o.length - 1] = from(first, here);
    outline.v.push(to);
    outline.i.push(from(second, to));
    outline.o.push([0, 0]);
    control = second;
    here = to;
  }
  const line = (to: Numbers) => curve(here, to, to);
  function bow(over: Numbers, to: Numbers) {
    curve(between(here, over, 2 / 3), between(to, over, 2 / 3), to);
    middle = over;
  }
  function close() {
    const outline = outlines.at(-1);
    if (!outline) return;
    const { v, i, o } = outline;
    outline.c = true;
    if (v.length < 2 || String(v[0]) !== String(v.at(-1))) return;
    i[0] = i.pop() ?? [0, 0];
    v.pop();
    o.pop();
  }

  const steps: Record<string, () => void> = {
    M: () => begin(point()),
    L: () => line(point()),
    H: () => line([number(), here[1] ?? 0]),
    V: () => line([here[0] ?? 0, number()]),
    C: () => curve(point(), point(), point()),
    S: () => curve(from(here, from(control, here)), point(), point()),
    Q: () => bow(point(), point()),
    T: () => bow(from(here, from(middle, here)), point()),
    Z: close,
  };
  while (tokens.length > 0) {
    if (/[a-z]/i.test(tokens[0] ?? '')) command = tokens.shift() ?? '';
    const step = steps[command];
    if (!step) throw new Error(`A moving drawing can't hold the command "${command}": ${d}`);
    step();
  }
  return outlines;
}

const rgb = (colour: string) =>
  colour === 'white' || colour === '#fff'
    ? [1, 1, 1]
    : [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16) / 255);

/** A tone runs over the height and width of what it fills. */
function colour(name: string, corners: Numbers[]) {
  const tone = tones[/^url\(#(\w+)\)$/.exec(name)?.[1] as Tone];
  if (!tone) return { c: still([...rgb(name), 1]) };
  const [xs, ys] = [corners.map(([x = 0]) => x), corners.map(([, y = 0]) => y)];
  const along = (all: Numbers, part: number) =>
    Math.min(...all) + (Math.max(...all) - Math.min(...all)) * part;
  return {
    t: 1,
    s: still([along(xs, 0.15), along(ys, 0)]),
    e: still([along(xs, 0.75), along(ys, 1)]),
    g: { p: 2, k: still([0, ...rgb(tone[0]), 1, ...rgb(tone[1])]) },
  };
}

type Read = (name: string, missing?: string) => string;

function figure(name: string, read: Read): { paths: object[]; corners: Numbers[] } {
  const size = (attribute: string) => Number(read(attribute, '0'));
  if (name === 'path') {
    const outlines = outlinesOf(read('d'));
    const paths = outlines.map((k) => ({ ty: 'sh', ks: { a: 0, k } }));
    return { paths, corners: outlines.flatMap(({ v }) => v) };
  }
  const isBox = name === 'rect';
  const [width, height] = isBox
    ? [size('width'), size('height')]
    : [2 * (size('rx') || size('r')), 2 * (size('ry') || size('r'))];
  const [x, y] = isBox ? [size('x') + width / 2, size('y') + height / 2] : [size('cx'), size('cy')];
  const round = isBox ? { ty: 'rc', r: still(size('rx')) } : { ty: 'el' };
  return {
    paths: [{ ...round, p: still([x, y]), s: still([width, height]) }],
    corners: [
      [x - width / 2, y - height / 2],
      [x + width / 2, y + height / 2],
    ],
  };
}

function placed(items: object[], read: Read) {
  const transform = read('transform');
  const numbers = (name: string) =>
    new RegExp(`${name}\\(([^)]*)\\)`).exec(transform)?.[1]?.split(/[ ,]+/).map(Number);
  const [scale = 1, scaleY = scale] = numbers('scale') ?? [];
  const placing = {
    ty: 'tr',
    p: still(numbers('translate') ?? [0, 0]),
    a: still([0, 0]),
    s: still([scale * 100, scaleY * 100]),
    r: still(numbers('rotate')?.[0] ?? 0),
    o: still(Number(read('opacity', '1')) * 100),
  };
  return { ty: 'gr', it: [...items, placing] };
}

function painted(name: string, read: Read) {
  const { paths, corners } = figure(name, read);
  const paint = (attribute: 'fill' | 'stroke', plain: string, gradient: string, rest = {}) => {
    const value = read(attribute, attribute === 'fill' ? '#000000' : 'none');
    if (value === 'none') return [];
    const shade = colour(value, corners);
    const o = still(Number(read(`${attribute}-opacity`, '1')) * 100);
    return [{ ty: 'c' in shade ? plain : gradient, o, ...shade, ...rest }];
  };
  const line = { w: still(Number(read('stroke-width', '1'))), lc: 2, lj: 2 };
  const paints = [...paint('stroke', 'st', 'gs', line), ...paint('fill', 'fl', 'gf')];
  return placed([...paths, ...paints], read);
}

/** The uppermost shape comes last in a drawing, and first here. */
function shapesOf(drawing: string): object[] {
  const groups: { items: object[]; read: Read }[] = [{ items: [], read: () => '' }];
  for (const [, closing, name = '', attributes = ''] of drawing.matchAll(/<(\/?)(\w+)([^>]*)>/g)) {
    const read: Read = (attribute, missing = '') =>
      new RegExp(` ${attribute}="([^"]*)"`).exec(attributes)?.[1] ?? missing;
    if (name !== 'g') groups.at(-1)?.items.unshift(painted(name, read));
    else if (!closing) groups.push({ items: [], read });
    else {
      const group = groups.pop();
      if (group) groups.at(-1)?.items.unshift(placed(group.items, group.read));
    }
  }
  return groups[0]?.items ?? [];
}

/** How something moves about its pivot. Everything is measured from where it stands in the drawing. */
export interface Moves {
  pivot?: Numbers;
  /** Points. */
  shift?: Value;
  /** Degrees. */
  turn?: Value;
  /** Percent, across and down. */
  grow?: Value;
  /** Percent that is seen. */
  fade?: Value;
}

export interface Part extends Moves {
  drawing: string;
  /** It doesn't move with the others. */
  isFree?: boolean;
}

const added = (value: Value, [x = 0, y = 0]: Numbers): Value => {
  const sum = ([dx = 0, dy = 0]: Numbers) => [x + dx, y + dy];
  return value.a === 0
    ? still(sum(value.k as Numbers))
    : { a: 1, k: (value as ReturnType<typeof moving>).k.map((key) => ({ ...key, s: sum(key.s) })) };
};

const FRAMES_A_SECOND = 30;

/** An animation whose parts lie on each other in their order, and also move as a whole. */
export function animation(
  size: number,
  seconds: number,
  parts: readonly Part[],
  whole: Moves = {},
): Record<string, unknown> {
  const length = Math.round(seconds * FRAMES_A_SECOND);
  const span = { ip: 0, op: length, st: 0 };
  const moved = ({ pivot = [0, 0], shift = still([0, 0]), turn, grow, fade }: Moves) => ({
    o: fade ?? still(100),
    p: added(shift, pivot),
    a: still(pivot),
    r: turn ?? still(0),
    s: grow ?? still([100, 100]),
  });
  const [middle, body] = [1, 2];
  const layers = parts.map(({ drawing, isFree, ...moves }, place) => ({
    ind: body + 1 + place,
    ty: 4,
    parent: isFree ? middle : body,
    ks: moved(moves),
    shapes: shapesOf(drawing),
    ...span,
  }));
  return {
    v: '5.7.0',
    fr: FRAMES_A_SECOND,
    ip: 0,
    op: length,
    w: size,
    h: size,
    assets: [],
    layers: [
      ...layers.reverse(),
      { ind: body, ty: 3, parent: middle, ks: moved(whole), ...span },
      { ind: middle, ty: 3, ks: moved({ shift: still([size / 2, size / 2]) }), ...span },
    ],
  };
}
