/*
 * Builds a short animation around one embedded WebP picture. An empty parent layer grows from 20
 * to 100 percent in the first 8 frames, while the picture's own layer carries the chosen motion,
 * so the two scales multiply instead of replacing each other.
 */
import { type Moves, moving, still, swinging } from '../../tools/pictures/vector';

const SIZE = 192;
/**
 * Counted in frames: 66 at 30 a second last 2.2 seconds.
 */
const LENGTH = 66;

/** How each of them moves between coming and going. */
const motions = {
  shake: {
    turn: swinging(
      [8, [0]],
      [14, [-14]],
      [22, [14]],
      [30, [-14]],
      [38, [14]],
      [46, [-8]],
      [52, [0]],
    ),
  },
  beat: {
    grow: swinging(
      [8, [92, 92]],
      [18, [112, 112]],
      [28, [92, 92]],
      [38, [112, 112]],
      [50, [96, 96]],
    ),
  },
  jump: {
    shift: swinging([8, [0, 0]], [18, [0, -26]], [28, [0, 0]], [38, [0, -20]], [48, [0, 0]]),
  },
  roll: { turn: moving([0, [-360]], [26, [0]]) },
} satisfies Record<string, Moves>;

export type Motion = keyof typeof motions;

/** A picture that comes, moves and goes, in the JSON form that vector-animation players read. */
export function moveEmoji(picture: Buffer, motion: Motion): Record<string, unknown> {
  // A motion sets just one of the three; the others fall back to resting values in the layer
  // below.
  const { shift, turn, grow }: Moves = motions[motion];
  // Serves as the picture's anchor and the parent's position, so turning and growing happen around
  // the centre.
  const middle = still([SIZE / 2, SIZE / 2]);
  const span = { ip: 0, op: LENGTH, st: 0 };
  const come = moving([0, [20, 20]], [8, [100, 100]]);
  return {
    v: '5.7.0',
    fr: 30,
    ip: 0,
    op: LENGTH,
    w: SIZE,
    h: SIZE,
    assets: [
      {
        id: 'emoji',
        w: SIZE,
        h: SIZE,
        u: '',
        e: 1,
        p: `data:image/webp;base64,${picture.toString('base64')}`,
      },
    ],
    layers: [
      {
        ind: 2,
        ty: 2,
        refId: 'emoji',
        parent: 1,
        ...span,
        ks: {
          o: still(100),
          p: shift ?? still([0, 0]),
          a: middle,
          r: turn ?? still(0),
          s: grow ?? still([92, 92]),
        },
      },
      {
        ind: 1,
        ty: 3,
        ...span,
        ks: { o: still(100), p: middle, a: still([0, 0]), r: still(0), s: come },
      },
    ],
  };
}
