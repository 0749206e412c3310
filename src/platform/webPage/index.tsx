import { useEffect, useImperativeHandle, useRef } from 'react';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';
import { isWebAddress, type WebPageProps } from './types';

/** A page's address may hold the member's session: no other host is told where a visitor comes from. */
const WITHOUT_REFERRER = `
  const rule = document.createElement('meta');
  rule.name = 'referrer';
  rule.content = 'no-referrer';
  (document.head ?? document.documentElement).append(rule);
  true;
`;

/** An Android phone tells of a load that has failed first that it has ended, then that it has failed. */
const FAILURE_MS = 50;

/** A page of the web. It is a stranger: it sees nothing of the app and can only send it texts. */
export function WebPage({
  url,
  title,
  onLoaded,
  onFailed,
  onMessage,
  onOtherLink,
  controls,
  onPlaceChange,
  mayOpen = () => true,
  script = '',
  style,
}: WebPageProps) {
  const view = useRef<WebView>(null);
  const end = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(end.current), []);
  useImperativeHandle(controls, () => ({
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    reload: () => view.current?.reload(),
    call: (name) => view.current?.injectJavaScript(`window.${name}?.();true;`),
  }));
  return (
    <WebView
      ref={view}
      source={{ uri: url }}
      aria-label={title}
      // Every address is judged below; the view would hand the others to the phone unasked.
      originWhitelist={['*']}
      // Android asks only about the page itself, and doesn't say so.
      onShouldStartLoadWithRequest={({ url: next, isTopFrame = true }) => {
        if (!isTopFrame) return true;
        if (isWebAddress(next)) return mayOpen(next);
        onOtherLink(next);
        return false;
      }}
      injectedJavaScriptBeforeContentLoaded={script + WITHOUT_REFERRER}
      setSupportMultipleWindows={false}
      allowFileAccess={false}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      onLoad={() => {
        clearTimeout(end.current);
        end.current = setTimeout(onLoaded, FAILURE_MS);
      }}
      onError={() => {
        clearTimeout(end.current);
        onFailed?.();
      }}
      onNavigationStateChange={({ url: at, title: named, loading, canGoBack, canGoForward }) =>
        onPlaceChange?.({ url: at, title: named, isLoading: loading, canGoBack, canGoForward })
      }
      onMessage={({ nativeEvent: { data, url: from } }: WebViewMessageEvent) => {
        // A part of the page that has no address speaks for nobody.
        if (isWebAddress(from)) onMessage?.(data, new URL(from).origin);
      }}
      style={style}
    />
  );
}
