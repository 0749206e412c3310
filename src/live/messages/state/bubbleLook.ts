import { isLiveOfficial } from '@/core/config/liveRooms';
import { allUnderWhite, contrast, READABLE, underWhite } from '@/core/contrast';
import type { Decoration } from '@/core/decorations/LiveReward';
import { getTheme } from '@/core/Theme';
import type { Speaker } from '@/realtime/Speaker';

type Colours = readonly [string, ...string[]];

/** The colours of a text's frame. */
export interface BubbleLook {
  /** The gradient of the border; without a fill it is the ground, too. */
  colours: Colours;
  fill?: string;
  corners?: Decoration['corner_images'];
  /** The colour of the words. */
  ink: string;
}

/** The guardian knight's decorations. */
interface Equipment {
  background_color?: string;
  border_color?: readonly string[];
}

const CLEAR = 'rgba(255,255,255,0)';
const WHITE = 'rgb(255,255,255)';
const NIGHT = 'rgb(47,46,54)';
const GROUND = '#222128';

const isColours = (colours: unknown): colours is Colours =>
  Array.isArray(colours) && colours.length > 0 && colours.every((one) => typeof one === 'string');

function ownLook({ id, official, border }: Speaker): BubbleLook | undefined {
  const corners = official ? undefined : border?.corner_images;
  if (official || isLiveOfficial(id)) return { colours: [WHITE], corners, ink: NIGHT };
  if (!border) return undefined;
  const colours: Colours = isColours(border.color) ? border.color : [CLEAR];
  return { colours, corners, fill: GROUND, ink: 'white' };
}

/**
 * The special look of some senders' texts: the knight's comes first, then that of the service's staff. Missing for
 * everybody else.
 */
export function bubbleLook(sender: Speaker, knight?: Equipment): BubbleLook | undefined {
  const own = ownLook(sender);
  const worn = knight?.border_color;
  const look = isColours(worn)
    ? { colours: allUnderWhite(worn), corners: own?.corners, ink: 'white' }
    : own;
  const colour = knight?.background_color || sender.background;
  if (!colour) return look;
  return { ...(look ?? { colours: [CLEAR] }), fill: underWhite(colour), ink: 'white' };
}

/** The colour of the reader's own name: blue where that can be read. */
export function mentionInk(look?: BubbleLook): string {
  const { olBlue } = getTheme();
  if (!look) return olBlue;
  const grounds = look.fill ? [look.fill] : look.colours;
  return grounds.every((ground) => contrast(olBlue, ground) >= READABLE) ? olBlue : look.ink;
}
