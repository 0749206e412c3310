import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WebPageProps } from './types';

/**
 * What a page may do in its frame. It keeps its own origin, by which its messages are known; a page of the app's
 * own server is as much to be trusted as the app. Links to apps on a phone lead nowhere in a browser.
 */
const ALLOWED = 'allow-scripts allow-forms allow-same-origin allow-popups';

export function WebPage({ url, title, onLoaded, onMessage, style }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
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
        onLoad={onLoaded}
        style={{ ...StyleSheet.absoluteFill, width: '100%', height: '100%', border: 0 }}
      />
    </View>
  );
}
