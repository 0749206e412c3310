import { useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { guardAnew } from '../backKey/index.web';
import type { PagePlace, WebPageProps } from './types';

/**
 * What a page may do in its frame. It keeps its own origin, by which its messages are known; a page of the app's
 * own server is as much to be trusted as the app. Links to apps on a phone lead nowhere in a browser.
 */
const ALLOWED = 'allow-scripts allow-forms allow-same-origin allow-popups';

/** A page's address may hold the member's session: no other host is told where a visitor comes from. */
const REFERRER = 'no-referrer';

/** A host that doesn't answer is given up, as phones do. */
const LONGEST_MS = 60_000;

/** The frame of another host does not tell whether it shows the page or the browser's own words about a failure. */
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
  /** The pages that the frame has shown stand in the browser's own history, which tells nothing of them. */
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
      // The page of another host can only begin anew.
      if (frame.current) frame.current.src = url;
    }
  }
  useImperativeHandle(controls, () => ({
    goBack: () => go(-1),
    goForward: () => go(1),
    reload,
    // A browser lets nobody into another page: one of ours listens, and no other hears it.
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
      // A link may have been followed before its page had quite come, which the frame does not tell.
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
    // A dark page without a ground of its own lets that of the app through, and a light one gets a white one.
    colorScheme: 'dark',
  },
} as const;

/** Pages of other hosts tell nothing of themselves. */
function told(frame: HTMLIFrameElement | null): Pick<PagePlace, 'url' | 'title'> {
  try {
    const { location, document } = frame?.contentWindow ?? {};
    return { url: location?.href, title: document?.title };
  } catch {
    return {};
  }
}
