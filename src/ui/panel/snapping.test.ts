/*
 * Checks where a released panel settles and how far up it can be dragged.
 */
import { PanelStatus } from './PanelStatus';
import { dragged, settle } from './snapping';

const { Show, Dismiss } = PanelStatus;

describe('a panel between 100 and 700', () => {
  // Speed shifts the landing point by 120 ms of travel: 250 at speed 2 lands at 490, nearer to 700
  // than to 100.
  it.each([
    ['let go near the top', 200, 0, Show],
    ['let go near the foot', 600, 0, Dismiss],
    ['thrown down from near the top', 250, 2, Dismiss],
    ['thrown up from near the foot', 550, -2, Show],
    ['nudged', 200, 0.3, Show],
  ])('%s', (_, y, speed, place) => {
    expect(settle(y, speed, [100, 700])).toBe(place);
  });

  it('can be pulled no farther than 300 above its area', () => {
    expect(dragged(100, -350)).toBe(-250);
    expect(dragged(100, -450)).toBe(-300);
  });
});
