/*
 * Opens a screen, covers it with a light box and then with another screen, and checks at each step
 * whether its handler claims the back key. A list of handlers stands in for the platform's key,
 * and a press counts as dealt with once one returns true.
 */
import { renderHook } from '@testing-library/react';
import { dispatch } from '@/platform/navigator/navigator';
import { OpenedScreen } from '@/platform/navigator/useInView';
import { useBackAndroid } from './useBackAndroid';

const handlers: (() => boolean)[] = [];
jest.mock('@/platform/backKey', () => ({
  onBackKey: (handler: () => boolean) => {
    handlers.push(handler);
    return { remove: () => handlers.splice(handlers.indexOf(handler), 1) };
  },
}));
const press = () => handlers.some((handler) => handler());

it('has the back key while its screen is in view, also when its handler fails', () => {
  const options = { screen: 'views.Main' } as const;
  dispatch({ type: 'start', id: 1, options });
  const onBack = jest.fn(() => {
    throw new Error('Nothing to go back to');
  });
  const wrapper = ({ children }: React.PropsWithChildren) => (
    <OpenedScreen value={1}>{children}</OpenedScreen>
  );
  const { rerender, unmount } = renderHook((handler?: () => void) => useBackAndroid(handler), {
    wrapper,
    initialProps: onBack,
  });
  expect(press()).toBe(true);

  dispatch({ type: 'showLightBox', id: 2, options });
  expect(press()).toBe(false);
  dispatch({ type: 'dismissLightBox' });
  dispatch({ type: 'push', stack: 1, id: 3, options });
  expect(press()).toBe(false);
  dispatch({ type: 'pop', stack: 1 });
  expect(press()).toBe(true);
  // Only the two presses in view reached the handler, not the two while covered.
  expect(onBack).toHaveBeenCalledTimes(2);

  rerender(undefined);
  expect(press()).toBe(false);
  unmount();
  expect(handlers).toEqual([]);
});
