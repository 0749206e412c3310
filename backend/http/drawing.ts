import { Content } from './Content';

/** A thousandth of a point is more than anybody sees. */
const rounded = (_: string, value: unknown) =>
  typeof value === 'number' ? Math.round(value * 1_000) / 1_000 : value;

/** An animation, as devices load it. */
export const drawing = (animation: object) =>
  new Content(JSON.stringify(animation, rounded), 'application/json', 200, true);
