/** Lies between the head's words and the room's ground, which may be any picture. */
export const SHADE = 'rgba(0,0,0,0.3)';
