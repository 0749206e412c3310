import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Strings } from '@/i18n/Strings';
import type { PendingPartProps } from '@/platform/navigator/Boundary';
import { Entering, late } from './dialogs/Entrance';
import { SceneContainer } from './SceneContainer';
import { Spinner } from './Spinner';

/** Most parts come before that, and a sign that nobody sees would hold them up. */
const { delay: unseenMs, ...fading } = late;

/** Stands in the place of a screen or a part of one that is still on its way; usually nobody sees it. */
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
