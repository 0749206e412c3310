/*
 * Renders Offers for a user with three offers switched on and steps a fake clock through four
 * turns of five seconds.
 */
import { act, render, screen } from '@testing-library/react';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { startPhone } from '@/ui/dialogs/testPhone';
import { Offers } from './Offers';

it('offers one thing at a time, and everything in turn', async () => {
  const navigator = await startPhone();
  session.user = Object.assign(new User(), {
    enableVoiceDivination: true,
    enableOrlemCatDivination: true,
    rewardedEntryConfig: { match_bubble: true },
  });
  // Must come before the render, or the turn timer would run on the real clock.
  jest.useFakeTimers();
  render(<Offers navigator={navigator} buttonClickEvent={() => {}} />);
  const shown = () =>
    screen.getAllByRole('button').map((button) => button.getAttribute('aria-label'));
  // Collects every button on screen per turn, so a second one shown at once would lengthen the
  // list and fail the comparison.
  const turns = [];
  for (let turn = 0; turn < 4; turn++) {
    turns.push(...shown());
    act(() => jest.advanceTimersByTime(5_000));
  }
  const [voice, cat] = ['ฟรี! เสียงทำนายรัก', '我是什麼貓 貓咪鑑定'];
  expect(turns).toEqual([voice, cat, 'Free Rewards', voice]);
});
