import type { AlertButton } from './types';

const phone = { isIOS: false, state: 'active' };
let tell = (_: string) => {};
const shown: { title: string; press: () => void }[] = [];
jest.doMock('../os', () => phone);
jest.doMock('../appState', () => ({
  appState: () => phone.state,
  onAppState: (listener: typeof tell) => {
    tell = listener;
    return { remove: () => (tell = () => {}) };
  },
}));
jest.doMock('react-native-web/dist/exports/Alert', () => ({
  __esModule: true,
  default: {
    alert: (title: string, _: string, [button]: AlertButton[]) =>
      shown.push({ title, press: () => button?.onPress?.() }),
  },
}));

const { alert } = jest.requireActual<typeof import('.')>('./index.ts');
const { isScreenCovered } = jest.requireActual<typeof import('../coverings')>('../coverings');

it('shows on Android what has failed while the app was away, once the member is back', () => {
  const leave = jest.fn();
  phone.state = 'background';
  alert('The call has failed', '', [{ text: 'OK', onPress: leave }]);
  expect([shown.length, isScreenCovered()]).toEqual([0, true]);
  for (const state of ['inactive', 'active', 'inactive', 'active']) tell(state);
  expect(shown.map(({ title }) => title)).toEqual(['The call has failed']);
  shown[0]?.press();
  expect([leave.mock.calls.length, isScreenCovered()]).toEqual([1, false]);
});
