/*
 * Wraps a web page in three states and lays a pending sign over it while it loads. The page is
 * mounted from the start, only invisible, and its callbacks move the state to shown or failed. A
 * failure unmounts it, and a retry mounts a new one.
 */
import { useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { WebPage } from '@/platform/webPage';
import type { PageControls, WebPageProps } from '@/platform/webPage/types';
import { FailedState } from '../FailedState';
import { PendingPart } from '../PendingPart';

interface PageFrameProps
  extends Omit<WebPageProps, 'onLoaded' | 'onFailed' | 'onOtherLink' | 'style'> {
  /** Runs after each loaded page. */
  onLoaded?: () => void;
  /** For links that are no web pages, ignored by default. */
  onOtherLink?: WebPageProps['onOtherLink'];
  style?: StyleProp<ViewStyle>;
}

/** A web page with its states: loading, loaded or failed. */
export function PageFrame({
  onLoaded,
  onOtherLink = () => {},
  controls,
  style,
  ...page
}: PageFrameProps) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  // True at first and after a retry, but not while a page already shown reloads.
  const isLoading = state === 'loading';
  const shown = useRef<PageControls>(null);
  const retry = () => setState('loading');
  // Each function looks up the page when called, so the parent's controls still work after a retry
  // has mounted another page. While none is mounted, the first three do nothing.
  useImperativeHandle(controls, () => ({
    goBack: () => shown.current?.goBack(),
    goForward: () => shown.current?.goForward(),
    call: (name) => shown.current?.call(name),
    // After a failure there is no page to reload, so this starts a new one.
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
  // Pages without a background show the screen's.
  page: { flex: 1, backgroundColor: 'transparent' },
  hidden: { opacity: 0 },
  pending: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
