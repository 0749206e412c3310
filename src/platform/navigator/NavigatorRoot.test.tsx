/*
 * Opens a screen, then pushes another and shows a lightbox above it, and checks that the first one
 * isn't rendered again. The Profiler around the lowest screen calls a mock at each commit of its
 * subtree, so a stray render shows up as a call.
 */
import { act, render } from '@testing-library/react';
import { Profiler } from 'react';
import { Text } from 'react-native';
import { NavigatorRoot } from './NavigatorRoot';
import { register, startSingleScreen, topNavigator } from './navigator';
import type { ScreenName } from './types';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const drawn = jest.fn();
const Lowest = () => (
  <Profiler id="lowest" onRender={drawn}>
    <Text>Lowest</Text>
  </Profiler>
);

it('leaves the views of a screen as they are when something opens above it', async () => {
  register('views.Main' as ScreenName, async () => ({ default: Lowest }));
  register('views.Next' as ScreenName, async () => ({ default: () => null }));
  startSingleScreen({ screen: 'views.Main' as never });
  await act(async () => void render(<NavigatorRoot />));
  expect(drawn).toHaveBeenCalled();
  // Forgets the renders of the first mount, so that only those caused by the push or the lightbox
  // count.
  drawn.mockClear();

  await act(async () => topNavigator().push({ screen: 'views.Next' as never, title: 'Next' }));
  await act(async () => void topNavigator().showLightBox({ screen: 'views.Next' as never }));
  expect(drawn).not.toHaveBeenCalled();
});
