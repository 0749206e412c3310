import { Content } from './Content';

/** Nobody sees less than a thousandth of a point. */
const rounded = (_: string, value: unknown) =>
  typeof value === 'number' ? Math.round(value * 1_000) / 1_000 : value;

/** An animation, as devices load it. */
export const drawing = (animation: object) =>
  new Content(JSON.stringify(animation, rounded), 'application/json', 200, true);
