/*
 * Walks through the dialog by its roles and labels and checks what it tells its opener. Mocks
 * write into one shared list, so the tests compare the order of events as well as their content.
 * Each run sets the session, loads the strings, renders the dialog, plays the answers and returns
 * the list.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { navigatorOf } from '@/platform/navigator/navigator';

/**
 * Jest lifts mock factories above the imports and lets them refer to outer variables whose names
 * begin with "mock". The value is read when permission is asked for, so each test can set its own.
 */
let mockCamera = 'granted';
const mockSeen: unknown[] = [];
jest.mock('@/platform/permissions', () => ({ requestPermission: async () => mockCamera }));
jest.mock('@/ui/dialogs/catalog/catalog', () => ({
  catalog: async () => ({ cameraPermissionDialog: () => mockSeen.push('camera refused') }),
}));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));

const press = (role: string, name: string | RegExp) =>
  act(async () => void fireEvent.click(screen.getByRole(role, { name })));
/**
 * The button changes its label on the last step, so both are accepted.
 */
const goOn = () => press('button', /^(Next|Start)$/);

/** The opener's result after these answers. */
async function answered(me: Partial<User>, choices: [role: string, name: string | RegExp][]) {
  // Emptied in place, because the mocks hold on to this very array.
  mockSeen.length = 0;
  session.config = Object.assign({}, session.config, {
    angel_category: [{ category: 'talk', text: 'Talk' }],
  });
  const prices = { angelPriceRange: [50, 100, 200], angelVideoPriceRange: [100, 150] };
  session.user = Object.assign(new User(), { isAngel: true, ...prices, ...me });
  await loadStrings('en');
  // Imported after loadStrings, since the dialog's module reads its questions from Strings as it
  // loads.
  const { default: Dialog } = await import('./OLStartAngelDialog');
  const view = render(
    <Dialog
      setAngel={(terms) => mockSeen.push(terms)}
      dismiss={() => mockSeen.push('closed')}
      navigator={navigatorOf(1, 1)}
    />,
  );
  // A radio answer is followed by the button at once; a switch or button in the list is pressed
  // alone.
  for (const [role, name] of choices) {
    await press(role, name);
    if (role === 'radio') await goOn();
  }
  view.unmount();
  // A copy, so that the next run's clearing leaves this result intact.
  return [...mockSeen];
}

type Choices = Parameters<typeof answered>[1];
const voice: Choices = [
  ['radio', 'Talk'],
  ['radio', '100/Min'],
];
const video: Choices = [...voice, ['switch', 'Video Call'], ['button', 'Next']];
/**
 * The dialog hands over videoPrice as undefined here, which toEqual treats like a missing key.
 */
const heard = [{ price: 100, category: 'talk', allowsVideo: false }, 'closed'];
const seen = [{ price: 100, category: 'talk', allowsVideo: true, videoPrice: 150 }, 'closed'];

it.each<[who: string, country: string, isVideoAngel: boolean, Choices, told: unknown[]]>([
  ['who is heard only', 'US', false, voice, heard],
  ['who is heard only in Japan', 'JP', false, voice, heard],
  ['who may be seen and is not', 'US', true, [...voice, ['button', 'Start']], heard],
  ['who is seen', 'US', true, [...video, ['radio', '150/Min']], seen],
])('hands over the terms of a host %s', async (_, country, isVideoAngel, choices, told) => {
  session.countryCode = country;
  mockCamera = 'granted';
  expect(await answered({ isVideoAngel }, choices)).toEqual(told);
});

// The sheet must close before the camera dialog comes, and no terms may be handed over.
it('sends nothing without the camera', async () => {
  session.countryCode = 'US';
  mockCamera = 'denied';
  expect(await answered({ isVideoAngel: true }, video)).toEqual(['closed', 'camera refused']);
});
