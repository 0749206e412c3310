import { StyleSheet } from 'react-native';
import { Strings } from '@/i18n/Strings';
import type { PendingPartProps } from '@/platform/navigator/Boundary';
import { Entering, late } from './dialogs/Entrance';
import { SceneContainer } from './SceneContainer';
import { Spinner } from './Spinner';

/** Stands in the place of a screen or a part of one that is still on its way; usually nobody sees it. */
export const PendingPart = ({ isScreen }: PendingPartProps) =>
  isScreen ? (
    <SceneContainer>
      <Sign />
    </SceneContainer>
  ) : (
    <Sign />
  );

const Sign = () => (
  <Entering entrance={late} style={styles.part}>
    <Spinner size={32} label={Strings.loading} />
  </Entering>
);

const styles = StyleSheet.create({
  part: {
    flexGrow: 1,
    minHeight: 120,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
