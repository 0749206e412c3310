import { act, fireEvent, render, screen, within } from '@testing-library/react';
import { Text } from 'react-native';
import { loadStrings } from '@/i18n/Strings';
import { Boundary, setStandIns } from '@/platform/navigator/Boundary';
import { NavigatorRoot } from '@/platform/navigator/NavigatorRoot';
import { pressBack, register, startSingleScreen } from '@/platform/navigator/navigator';
import type { Navigator, ScreenName, ViewName } from '@/platform/navigator/types';
import { FailedPart } from './FailedPart';

// Jest moves this call above the imports, so the factory fetches what it needs itself.
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const report = jest.fn();
/**
 * Set when the Home screen is drawn, so `open` works only after that.
 */
let home: Navigator;
/**
 * Torn throws as long as this is true. It is read at each drawing, so a retry sees the new value.
 */
let isBroken = true;

const screens: Record<string, () => Promise<{ default: unknown }>> = {
  Home: async () => ({
    default: ({ navigator }: { navigator: Navigator }) => {
      home = navigator;
      return <Text>Home</Text>;
    },
  }),
  Torn: async () => ({
    default: () => {
      if (isBroken) throw new Error('torn');
      return <Text>Mended</Text>;
    },
  }),
  // Fails in the loader, before there is any component to draw.
  Faulty: () => Promise.reject(new Error('faulty')),
};

beforeAll(async () => {
  // React logs errors that a boundary catches, which would fill the test output.
  jest.spyOn(console, 'error').mockReturnValue();
  await loadStrings('en');
  setStandIns({ Pending: () => null, Failed: FailedPart, report });
  for (const [name, loader] of Object.entries(screens)) register(name as ScreenName, loader);
});

/**
 * The asynchronous `act` waits for the screen's loader, so the result can be checked right
 * afterwards.
 */
const open = (options: object) => act(async () => home.push(options as { screen: ViewName }));

it('stands in for a screen that cannot be drawn, until it can or the member leaves', async () => {
  render(<NavigatorRoot />);
  await act(async () => startSingleScreen({ screen: 'Home' as ViewName }));

  // A failed screen can't close itself any more.
  await open({ screen: 'Torn', overrideBackPress: true });
  expect(screen.getByRole('alert').textContent).toContain('something went wrong');
  act(() => void pressBack());
  expect(screen.queryByRole('alert')).toBeNull();

  await open({ screen: 'Torn' });
  // Has to change before the click, since Retry draws the screen again at once.
  isBroken = false;
  fireEvent.click(screen.getByRole('button', { name: 'Retry' }));
  expect(screen.getByText('Mended')).toBeTruthy();

  await open({ screen: 'Faulty' });
  fireEvent.click(within(screen.getByRole('alert')).getByRole('button', { name: 'Back' }));
  expect(screen.queryByRole('alert')).toBeNull();
  // Torn was opened twice and failed once each time; the successful retry adds no report.
  expect(report.mock.calls.map(([place, { message }]) => [place, message])).toEqual([
    ['Torn', 'torn'],
    ['Torn', 'torn'],
    ['Faulty', 'faulty'],
  ]);
});

const Row = ({ name }: { name: string }) => <Text>{name.trim()}</Text>;

// The number 5 has no `trim`, so its row throws. The keys are positions, so the second drawing
// reaches the same boundary with "Ben" instead of 5: it has to recover by itself rather than be
// created anew.
it('leaves out an optional part that cannot be drawn, until there is something else to show', () => {
  const rows = (names: unknown[]) =>
    names.map((name, i) => (
      <Boundary key={String(i)} place="row" isOptional about={name}>
        <Row name={name as string} />
      </Boundary>
    ));
  const { container, rerender } = render(rows(['Ada', 5, 'Cleo']));
  expect(container.textContent).toBe('AdaCleo');
  rerender(rows(['Ada', 'Ben', 'Cleo']));
  expect(container.textContent).toBe('AdaBenCleo');
});
