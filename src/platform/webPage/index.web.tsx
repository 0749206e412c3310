import { useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { guardAnew } from '../backKey/index.web';
import type { PagePlace, WebPageProps } from './types';

/**
 * The permissions of a page in its frame. It keeps its origin, which identifies its messages; pages of the app's own
 * server are trusted like the app. Links to phone apps don't work in browsers.
 */
const ALLOWED = 'allow-scripts allow-forms allow-same-origin allow-popups';

/** The address may contain the member's session, so it must not be sent to other hosts as the referrer. */
const REFERRER = 'no-referrer';

/** The time limit for a host, as on phones. */
const LONGEST_MS = 60_000;

/** Checks that the host answers: a frame does not tell a page of another host from the browser's error page. */
const isThere = (url: string) =>
  fetch(url, { method: 'HEAD', mode: 'no-cors', referrerPolicy: REFERRER }).then(
    () => true,
    () => false,
  );

export function WebPage({
  url,
  title,
  onLoaded,
  onFailed,
  onMessage,
  controls,
  onPlaceChange,
  style,
}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  /** The frame's position in the browser's history, which does not report it. */
  const way = useRef<{ at: number; last: number; going?: number }>({ at: -1, last: -1 });
  const go = (step: 1 | -1) => {
    const { at, last } = way.current;
    if (at + step < 0 || at + step > last) return;
    way.current.going = step;
    history.go(step);
  };
  function reload() {
    way.current.going = 0;
    try {
      frame.current?.contentWindow?.location.reload();
    } catch {
      // Pages of other hosts can only be reloaded.
      if (frame.current) frame.current.src = url;
    }
  }
  useImperativeHandle(controls, () => ({
    goBack: () => go(-1),
    goForward: () => go(1),
    reload,
    // Browsers block access to other pages. Ours listen for this message, and only they get it.
    call: (name) =>
      frame.current?.contentWindow?.postMessage(name, new URL(url, location.href).origin),
  }));
  async function arrive() {
    const { going, at, last } = way.current;
    const place = told(frame.current);
    const isFirst = at < 0 || going === 0;
    if (isFirst && !place.url && onFailed && !(await isThere(url))) return onFailed();
    const now = at + (going ?? 1);
    way.current = { at: now, last: going === undefined ? now : last };
    onLoaded();
    onPlaceChange?.({
      ...place,
      isLoading: false,
      canGoBack: now > 0,
      canGoForward: now < way.current.last,
    });
  }
  const hear = useEffectEvent(({ source, origin, data }: MessageEvent<unknown>) => {
    if (source === frame.current?.contentWindow && typeof data === 'string')
      onMessage?.(data, origin);
  });
  const giveUp = useEffectEvent(() => {
    if (way.current.at < 0) onFailed?.();
  });
  useEffect(() => {
    const timer = setTimeout(() => giveUp(), LONGEST_MS);
    return () => clearTimeout(timer);
  }, []);
  useLayoutEffect(() => {
    const { length } = history;
    return () => {
      // A link may have been followed before its page finished loading, without an event.
      if (history.length > length) guardAnew();
    };
  }, []);
  useEffect(() => {
    const listener = (event: MessageEvent<unknown>) => hear(event);
    addEventListener('message', listener);
    return () => removeEventListener('message', listener);
  }, []);

  return (
    <View style={style}>
      <iframe
        ref={frame}
        src={url}
        title={title}
        sandbox={ALLOWED}
        referrerPolicy={REFERRER}
        allow="autoplay; fullscreen"
        onLoad={arrive}
        style={styles.frame}
      />
    </View>
  );
}

const styles = {
  frame: {
    ...StyleSheet.absoluteFill,
    width: '100%',
    height: '100%',
    border: 0,
    // Lets a dark page without a background show the app's. A light page gets a white one.
    colorScheme: 'dark',
  },
} as const;

/** Pages of other hosts hide their address and title. */
function told(frame: HTMLIFrameElement | null): Pick<PagePlace, 'url' | 'title'> {
  try {
    const { location, document } = frame?.contentWindow ?? {};
    return { url: location?.href, title: document?.title };
  } catch {
    return {};
  }
}
