/*
 * Tests the phone version of `WebPage` by calling its handlers as a phone would. The mocked
 * `WebView` draws nothing and keeps its latest props in `view`, so each test must render before it
 * calls them. `jest.doMock` isn't hoisted, so it has to run before the component is required.
 */
import { render } from '@testing-library/react';

interface View extends Record<'onLoad' | 'onError', () => void> {
  onShouldStartLoadWithRequest(request: { url: string; isTopFrame?: boolean }): boolean;
  onMessage(event: { nativeEvent: { data: string; url: string } }): void;
}
let view = {} as View;
jest.doMock('react-native-webview', () => ({
  WebView(props: typeof view) {
    view = props;
    return null;
  },
}));
const { WebPage } = jest.requireActual<typeof import('.')>('./index.tsx');

it('takes no failed load for a page that has come, though Android tells of its end first', () => {
  jest.useFakeTimers();
  const told: string[] = [];
  const tell = (what: string) => () => void told.push(what);
  render(
    <WebPage
      url="https://orlem.example/"
      title="A page"
      onLoaded={tell('loaded')}
      onFailed={tell('failed')}
      onOtherLink={() => {}}
    />,
  );
  // The end starts a 50 ms timer for `onLoaded`, and the failure clears it before the fake clock
  // moves.
  view.onLoad();
  view.onError();
  jest.runAllTimers();
  expect(told).toEqual(['failed']);
  view.onLoad();
  jest.runAllTimers();
  expect(told).toEqual(['failed', 'loaded']);
});

it('judges on both phones what a page opens, and hears only what has an address', () => {
  const [others, messages] = [jest.fn(), jest.fn()];
  render(
    <WebPage
      url="https://orlem.example/"
      title="A page"
      onLoaded={() => {}}
      onOtherLink={others}
      onMessage={messages}
      mayOpen={(url) => !url.includes('store')}
    />,
  );
  const opens = (url: string, isTopFrame?: boolean) =>
    view.onShouldStartLoadWithRequest({ url, isTopFrame });
  // A missing `isTopFrame` counts as true, so both rows must agree.
  const requests = [undefined, true].map((isTop) => [
    opens('https://a.example/', isTop),
    opens('https://store.example/', isTop),
    opens('orlem://live/5', isTop),
  ]);
  expect(requests).toEqual([
    [true, false, false],
    [true, false, false],
  ]);
  expect(others.mock.calls).toEqual([['orlem://live/5'], ['orlem://live/5']]);
  expect(opens('https://store.example/', false)).toBe(true);

  // The last two fail `isWebAddress`, so `new URL`, which throws for 'null', never sees them.
  for (const url of ['https://a.example/b', 'null', 'about:srcdoc'])
    view.onMessage({ nativeEvent: { data: 'hello', url } });
  expect(messages.mock.calls).toEqual([['hello', 'https://a.example']]);
});
