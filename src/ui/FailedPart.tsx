/*
 * Fills a failed screen with an urgent message, a way to retry and, where possible, a Back button.
 * `FailedState` gets `retry` and also calls it when the network returns, so the screen may recover
 * without a press.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { FailedPartProps } from '@/platform/navigator/Boundary';
import { canCloseTop, closeTop } from '@/platform/navigator/navigator';
import { Status } from '@/platform/spoken';
import { Button } from './Button';
import { FailedState } from './FailedState';
import { SceneContainer } from './SceneContainer';
import { useWayOut } from './useWayOut';

/** Shown in place of a screen or page that failed. */
export function FailedPart({ navigator, retry }: FailedPartProps) {
  useWayOut(navigator);
  // Decided once, at the first drawing, so later changes to the open screens don't make the button
  // come or go. Without a navigator there is no Back button.
  const [canLeave] = useState(() => Boolean(navigator) && canCloseTop());
  return (
    <SceneContainer>
      <Status isUrgent words={Strings.likeTabs_error} style={styles.part}>
        <View style={styles.middle}>
          <FailedState text={Strings.likeTabs_error} retry={retry} />
          {canLeave && (
            <Button tone="plain" text={Strings.back} onPress={closeTop} style={styles.back} />
          )}
        </View>
      </Status>
    </SceneContainer>
  );
}

const { space } = getTheme();
/**
 * The negative margin pulls Back up into the bottom padding of the `EmptyState` inside
 * `FailedState`, closer to Retry.
 */
const styles = StyleSheet.create({
  part: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  middle: { alignItems: 'center' },
  back: { marginTop: -space.l },
});
