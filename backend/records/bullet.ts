import type { bullets } from '../world/prices';

type Bullet = (typeof bullets)[number];

/** A kind of comment that flies through live rooms, with all that it looks like. */
export const bulletRecord = ({ colours: [start, end], ...bullet }: Bullet) => ({
  ...bullet,
  background_color: [start, end],
  background_start: { x: 1, y: 0 },
  background_end: { x: 0, y: 0 },
  border_color: [end, start],
  border_start: { x: 1, y: 0 },
  border_end: { x: 0, y: 0 },
});

const isColour = (text: unknown) => typeof text === 'string' && /^[#\w(),. ]{3,32}$/.test(text);

/** One that everybody is to see. Each noble level has colours of its own, which its member's app knows. */
export function flyingBullet(bullet: Bullet, message: string, colours: unknown) {
  const isDressed = bullet.category === 'vip' && Array.isArray(colours) && colours.every(isColour);
  return {
    ...bulletRecord(bullet),
    message,
    ...(isDressed && { background_color: colours.slice(0, 4) }),
  };
}
