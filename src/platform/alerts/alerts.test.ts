/*
 * Checks how alerts queue on Android, against a fake phone that holds a state and at most one open
 * alert. The mocks are registered before `requireActual` loads the real module, which then
 * subscribes to the fake state. Tests move the phone with `become` and answer with `press` or
 * `dismiss`. The module's queue outlives a test, so each test has to answer all the alerts it
 * opens.
 */
import type { AlertButton } from './types';

interface Answers {
  cancelable?: boolean;
  onDismiss?: () => void;
}

const phone = { isIOS: false, state: 'active' };
let tell = (_: string) => {};
jest.doMock('../os', () => phone);
jest.doMock('../appState', () => ({
  appState: () => phone.state,
  onAppState: (listener: typeof tell) => {
    tell = listener;
  },
}));

/** React Native on Android shows one alert, and none in the background. */
let open: { title: string; buttons: AlertButton[]; dismiss: () => void } | undefined;
jest.doMock('react-native-web/dist/exports/Alert', () => ({
  __esModule: true,
  default: {
    alert(title: string, _: string, buttons: AlertButton[], { onDismiss }: Answers = {}) {
      if (phone.state !== 'active') return;
      const before = open;
      open = { title, buttons, dismiss: onDismiss ?? (() => {}) };
      // The replaced alert hears of its dismissal when the new one is already open. The queue must
      // not take that for an answer.
      before?.dismiss();
    },
  },
}));

const { alert, choose } = jest.requireActual<typeof import('.')>('./index.ts');
const { isScreenCovered } = jest.requireActual<typeof import('../coverings')>('../coverings');

const become = (...states: string[]) => {
  for (const state of states) {
    // Set before the listener is told, because opening an alert reads the state again.
    phone.state = state;
    tell(state);
  }
};
const dismiss = () => open?.dismiss();
const shown = () => open?.title;
function press(text: string): void {
  const pressed = open?.buttons.find((button) => button.text === text);
  // Cleared before the handler runs, since the handler may open the next alert at once, which
  // clearing afterwards would lose.
  open = undefined;
  pressed?.onPress?.();
}

beforeEach(() => {
  open = undefined;
  phone.state = 'active';
});

it('shows on Android what has failed while the app was away, once the member is back', () => {
  const leave = jest.fn();
  phone.state = 'background';
  alert('The call has failed', '', [{ text: 'OK', onPress: leave }]);
  expect([shown(), isScreenCovered()]).toEqual([undefined, true]);
  // The second return opens the same alert again, as it is still unanswered; one press must then
  // be enough.
  become('inactive', 'active', 'inactive', 'active');
  expect(shown()).toBe('The call has failed');
  press('OK');
  become('inactive', 'active');
  expect([shown(), leave.mock.calls.length, isScreenCovered()]).toEqual([undefined, 1, false]);
});

it('lets alerts on Android follow each other, and loses no answer', async () => {
  const answers: string[] = [];
  const say = (text: string) => ({ text, onPress: () => answers.push(text) });
  alert('Leave?', '', [say('Stay'), say('Leave')], { cancelable: true });
  const chosen = choose({ options: ['Report', 'Block', 'Cancel'], cancelButtonIndex: 2 });
  alert('Failed', '', [say('OK')]);
  expect(shown()).toBe('Leave?');
  // The phone drops an alert that opens as the member leaves.
  open = undefined;
  // The first return opens the lost alert, the second replaces it with a copy. The dismissal of
  // the replaced one is ignored, so 'Leave?' stays first in the queue.
  become('background', 'active', 'background', 'active');
  press('Leave');
  // Closes the choice without a press, which counts as its cancel row and gives 2.
  dismiss();
  expect(shown()).toBe('Failed');
  press('OK');
  expect([answers, await chosen, shown()]).toEqual([['Leave', 'OK'], 2, undefined]);
  await Promise.resolve();
  expect(isScreenCovered()).toBe(false);
});
