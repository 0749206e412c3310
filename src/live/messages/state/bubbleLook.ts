import { isLiveOfficial } from '@/core/config/liveRooms';
import { allUnderWhite, underWhite } from '@/core/contrast';
import type { Speaker } from '../ChatLine';

type Colours = readonly [string, ...string[]];

/** What a text stands in. */
export interface BubbleLook {
  /** Run from one corner to the other; without a fill they are the ground, too. */
  colours: Colours;
  fill?: string;
  corners?: Readonly<Record<string, string>>;
  /** The colour of the words. */
  ink: string;
}

/** What the guardian knight of the room's host wears. */
interface Equipment {
  background_color?: string;
  border_color?: readonly string[];
}

const SHADE = 'rgba(0,0,0,0.6)';
const CLEAR = 'rgba(255,255,255,0)';
const WHITE = 'rgb(255,255,255)';
const NIGHT = 'rgb(47,46,54)';
const GROUND = '#222128';

const isColours = (colours: unknown): colours is Colours =>
  Array.isArray(colours) && colours.length > 0 && colours.every((one) => typeof one === 'string');

function plainLook({ id, official, border, background }: Speaker, colour?: string): BubbleLook {
  const corners = official ? undefined : border?.corner_images;
  if (official || isLiveOfficial(id)) return { colours: [WHITE], corners, ink: NIGHT };
  if (border) {
    const colours: Colours = isColours(border.color) ? border.color : [CLEAR];
    return { colours, corners, fill: GROUND, ink: 'white' };
  }
  return { colours: [colour || background ? CLEAR : SHADE], ink: 'white' };
}

/** How the texts of somebody look. The service's people stand out, and the knight before them. */
export function bubbleLook(sender: Speaker, knight?: Equipment): BubbleLook {
  const colour = knight?.background_color || sender.background;
  const worn = knight?.border_color;
  const look: BubbleLook = isColours(worn)
    ? { ...plainLook(sender, colour), colours: allUnderWhite(worn), fill: undefined, ink: 'white' }
    : plainLook(sender, colour);
  return colour ? { ...look, fill: underWhite(colour), ink: 'white' } : look;
}
