import { PanelStatus } from './PanelStatus';

/** Where the panel's upper edge stands when it is open and when it is closed. */
export type SnapPoints = readonly [open: number, closed: number];

/** So far above the top of its area the panel can be pulled. */
const HIGHEST = -300;

/** A finger that leaves the panel moving carries it on for this long. */
const GLIDE_MS = 120;

export const dragged = (from: number, distance: number) => Math.max(HIGHEST, from + distance);

/** Which place a released panel goes to. The speed is in points a millisecond, downwards above zero. */
export function settle(y: number, speed: number, [open, closed]: SnapPoints): PanelStatus {
  const landing = y + speed * GLIDE_MS;
  return Math.abs(landing - open) <= Math.abs(landing - closed)
    ? PanelStatus.Show
    : PanelStatus.Dismiss;
}
