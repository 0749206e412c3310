import { useEffect, useImperativeHandle, useRef } from 'react';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';
import { isWebAddress, type WebPageProps } from './types';

/** The address may contain the member's session, so it must not be sent to other hosts as the referrer. */
const WITHOUT_REFERRER = `
  const rule = document.createElement('meta');
  rule.name = 'referrer';
  rule.content = 'no-referrer';
  (document.head ?? document.documentElement).append(rule);
  true;
`;

/** After a failed load Android first reports the end, then the failure. */
const FAILURE_MS = 50;

/** A web page. It can't access the app, only send it texts. */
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
      // All addresses are checked below; the view would pass the others to the phone.
      originWhitelist={['*']}
      // Android asks only about the main page, without this field.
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
        // A frame without an address has no origin.
        if (isWebAddress(from)) onMessage?.(data, new URL(from).origin);
      }}
      style={style}
    />
  );
}
