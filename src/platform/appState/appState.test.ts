/**
 * Runs the app's state through sequences of news and compares what listeners hear with the
 * expected states and returns. React Native's state and Android's visibility are faked by one
 * object, and both sources share one list of listeners.
 */
const phone = { currentState: 'active', isVisible: true };
const listeners: (() => void)[] = [];
jest.doMock('react-native-web/dist/exports/AppState', () => ({
  __esModule: true,
  default: Object.assign(phone, {
    addEventListener: (_: string, listener: () => void) => listeners.push(listener),
  }),
}));
const android = {
  isVisible: () => phone.isVisible,
  addListener: (_: string, listener: () => void) => listeners.push(listener),
};

it.each`
  os           | told                            | heard                                   | returns
  ${'Android'} | ${'background active'}          | ${['inactive', 'active']}               | ${0}
  ${'Android'} | ${'background hidden active'}   | ${['inactive', 'background', 'active']} | ${1}
  ${'iPhone'}  | ${'inactive active'}            | ${['inactive', 'active']}               | ${0}
  ${'iPhone'}  | ${'inactive background active'} | ${['inactive', 'background', 'active']} | ${1}
`('$os, told "$told", knows when the member was elsewhere', ({ os, told, heard, returns }) => {
  // The module keeps its last state and its listeners, and looks up the native part as it loads,
  // so each row needs a fresh copy.
  jest.resetModules();
  listeners.length = 0;
  jest.doMock('../native', () => ({ nativeModule: () => (os === 'Android' ? android : {}) }));
  const { onAppState, onAppReturn } = jest.requireActual<typeof import('.')>('.');
  const states: string[] = [];
  const comeBack = jest.fn();
  onAppState((state) => states.push(state));
  onAppReturn(comeBack);
  for (const news of told.split(' ')) {
    phone.isVisible = news !== 'hidden';
    // 'hidden' changes only the visibility. After 'background', heard as 'inactive' while still
    // visible, it leaves the state alone, and now 'background' is heard.
    if (phone.isVisible) phone.currentState = news;
    for (const listener of listeners) listener();
  }
  expect([states, comeBack.mock.calls.length]).toEqual([heard, returns]);
});
