import { useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { WebPage } from '@/platform/webPage';
import type { PageControls, WebPageProps } from '@/platform/webPage/types';
import { FailedState } from '../FailedState';
import { PendingPart } from '../PendingPart';

interface PageFrameProps
  extends Omit<WebPageProps, 'onLoaded' | 'onFailed' | 'onOtherLink' | 'style'> {
  /** Runs for each page that has come. */
  onLoaded?: () => void;
  /** Without it, links that are no web pages lead nowhere. */
  onOtherLink?: WebPageProps['onOtherLink'];
  style?: StyleProp<ViewStyle>;
}

/** A page of the web in whatever state it is: on its way, there, or not to be had. */
export function PageFrame({
  onLoaded,
  onOtherLink = () => {},
  controls,
  style,
  ...page
}: PageFrameProps) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  const isLoading = state === 'loading';
  const shown = useRef<PageControls>(null);
  const retry = () => setState('loading');
  useImperativeHandle(controls, () => ({
    goBack: () => shown.current?.goBack(),
    goForward: () => shown.current?.goForward(),
    call: (name) => shown.current?.call(name),
    reload: () => (shown.current ? shown.current.reload() : retry()),
  }));
  return (
    <View style={[styles.frame, style]}>
      {state === 'failed' ? (
        <FailedState retry={retry} />
      ) : (
        <WebPage
          {...page}
          controls={shown}
          onLoaded={() => {
            onLoaded?.();
            setState('shown');
          }}
          onFailed={() => setState('failed')}
          onOtherLink={onOtherLink}
          style={[styles.page, isLoading && styles.hidden]}
        />
      )}
      {isLoading && (
        <View style={styles.pending}>
          <PendingPart />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  // A page without a ground of its own stands on that of the screen.
  page: { flex: 1, backgroundColor: 'transparent' },
  hidden: { opacity: 0 },
  pending: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
