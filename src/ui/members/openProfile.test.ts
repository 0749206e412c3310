/*
 * Opens four profiles in turn: '7' straight after 7 is skipped, but 7 opens again once Theo's
 * profile covers it. `slice(1)` leaves out the main view.
 */
import { getLayers, startSingleScreen, topNavigator } from '@/platform/navigator/navigator';
import { openProfile } from './openProfile';

it('opens no profile above itself, as its own posts would', () => {
  startSingleScreen({ screen: 'views.MainView' });
  for (const [id, name] of [
    [7, 'Ada'],
    ['7', 'Ada'],
    [8, 'Theo'],
    [7, 'Ada'],
  ] as const)
    openProfile({ id, name }, topNavigator());
  const opened = getLayers().stacks[0]?.entries.map(({ options }) => options.title);
  expect(opened?.slice(1)).toEqual(['Ada', 'Theo', 'Ada']);
});
