import { StyleSheet } from 'react-native';
import { Entering, late } from './dialogs/Entrance';
import { LoadingState } from './LoadingState';

/** Stands in the place of a screen or a page whose code is still on its way; usually nobody sees it. */
export const PendingPart = () => (
  <Entering entrance={late} style={styles.part}>
    <LoadingState />
  </Entering>
);

const styles = StyleSheet.create({ part: { flexGrow: 1, alignSelf: 'stretch' } });
