import { render } from '@testing-library/react';

let view = {} as Record<'onLoad' | 'onError', () => void>;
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
  view.onLoad();
  view.onError();
  jest.runAllTimers();
  expect(told).toEqual(['failed']);
  view.onLoad();
  jest.runAllTimers();
  expect(told).toEqual(['failed', 'loaded']);
});
