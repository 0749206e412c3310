import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Strings } from '@/i18n/Strings';
import type { PendingPartProps } from '@/platform/navigator/Boundary';
import { Entering, late } from './dialogs/Entrance';
import { SceneContainer } from './SceneContainer';
import { Spinner } from './Spinner';

/** Most parts load faster than this, and drawing a spinner would delay them. */
const { delay: unseenMs, ...fading } = late;

/** Shown while a screen or a part of it loads, after a delay. */
export const PendingPart = ({ isScreen }: PendingPartProps) =>
  isScreen ? (
    <SceneContainer>
      <Sign />
    </SceneContainer>
  ) : (
    <Sign />
  );

function Sign() {
  const [isSeen, setSeen] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSeen(true), unseenMs);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.part}>
      {isSeen && (
        <Entering entrance={fading}>
          <Spinner size={32} label={Strings.loading} />
        </Entering>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  part: {
    flexGrow: 1,
    minHeight: 120,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
