import { act, fireEvent, render, screen } from '@testing-library/react';
import { loadStrings } from '@/i18n/Strings';
import { NavigatorRoot } from '@/platform/navigator/NavigatorRoot';
import {
  getLayers,
  navigatorOf,
  register,
  startSingleScreen,
} from '@/platform/navigator/navigator';
import type { Navigator, ScreenName } from '@/platform/navigator/types';
import { uiScreens } from '../screens';

/** Sets up one empty screen, for tests of dialogs above it. Time stands still until `pass` is called. */
export async function startPhone(): Promise<Navigator> {
  jest.useFakeTimers();
  window.matchMedia = () => ({ matches: true }) as MediaQueryList;
  await loadStrings('en');
  for (const [name, loader] of Object.entries(uiScreens)) register(name as ScreenName, loader);
  register('views.Main', async () => ({ default: () => null }));
  startSingleScreen({ screen: 'views.Main', navigatorStyle: { navBarHidden: true } });
  render(<NavigatorRoot />);
  await pass(0);
  const id = getLayers().stacks[0]?.id ?? 0;
  return navigatorOf(id, id);
}

export const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

export const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

/** The labels of the reachable buttons, in their order. */
export const buttons = () =>
  screen.queryAllByRole('button').map((button) => button.getAttribute('aria-label'));

export const isOpen = (text: string) => screen.queryByText(text) !== null;
