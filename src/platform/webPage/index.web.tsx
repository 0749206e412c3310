import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WebPageProps } from './types';

/**
 * What a page may do in its frame. It keeps its own origin, by which its messages are known; a page of the app's
 * own server is as much to be trusted as the app. Links to apps on a phone lead nowhere in a browser.
 */
const ALLOWED = 'allow-scripts allow-forms allow-same-origin allow-popups';

export function WebPage({
  url,
  title,
  onLoaded,
  onMessage,
  controls,
  onPlaceChange,
  style,
}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  /** The pages that the frame has shown stand in the browser's own history, which tells nothing of them. */
  const way = useRef({ at: -1, last: -1, step: 0 });
  const go = (step: 1 | -1) => {
    way.current.step = step;
    history.go(step);
  };
  useImperativeHandle(controls, () => ({
    goBack: () => go(-1),
    goForward: () => go(1),
    // A browser lets nobody into another page: one of ours listens, and no other hears it.
    call: (name) =>
      frame.current?.contentWindow?.postMessage(name, new URL(url, location.href).origin),
  }));
  function arrive() {
    const { step, at, last } = way.current;
    const now = at + (step || 1);
    way.current = { at: now, last: step ? last : now, step: 0 };
    onLoaded();
    onPlaceChange?.({
      url: addressOf(frame.current),
      isLoading: false,
      canGoBack: now > 0,
      canGoForward: now < way.current.last,
    });
  }
  const hear = useEffectEvent(({ source, origin, data }: MessageEvent<unknown>) => {
    if (source === frame.current?.contentWindow && typeof data === 'string')
      onMessage?.(data, origin);
  });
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
        referrerPolicy="no-referrer"
        allow="autoplay; fullscreen"
        onLoad={arrive}
        style={{ ...StyleSheet.absoluteFill, width: '100%', height: '100%', border: 0 }}
      />
    </View>
  );
}

/** Pages of other hosts don't say where they are. */
function addressOf(frame: HTMLIFrameElement | null): string | undefined {
  try {
    return frame?.contentWindow?.location.href;
  } catch {
    return undefined;
  }
}
