import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { WebPage } from '@/platform/webPage';
import type { WebPageProps } from '@/platform/webPage/types';
import { FailedState } from '@/ui/FailedState';
import { PendingPart } from '@/ui/PendingPart';

/** A page of the service's that fills its place. It is seen when it has come. */
export function ServicePage(page: Pick<WebPageProps, 'url' | 'title' | 'onMessage'>) {
  const [isLoaded, setLoaded] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  function retry() {
    setLoaded(false);
    setFailed(false);
  }
  if (hasFailed)
    return (
      <View style={styles.place}>
        <FailedState retry={retry} />
      </View>
    );
  return (
    <View style={styles.place}>
      <WebPage
        {...page}
        onLoaded={() => setLoaded(true)}
        onFailed={() => setFailed(true)}
        // Links into other apps are no business of these pages.
        onOtherLink={() => {}}
        style={[styles.page, !isLoaded && styles.hidden]}
      />
      {!isLoaded && (
        <View style={styles.pending}>
          <PendingPart />
        </View>
      )}
    </View>
  );
}

const { olNight } = getTheme();
const styles = StyleSheet.create({
  place: { flex: 1 },
  page: { flex: 1, backgroundColor: olNight },
  hidden: { opacity: 0 },
  pending: StyleSheet.absoluteFill,
});
