import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Entering, late } from './dialogs/Entrance';
import { LoadingOverlay } from './LoadingOverlay';

/** Blocks all presses during a request, and shows a spinner if it takes a while. */
export const LateOverlay = () => (
  <Entering entrance={late} style={styles.veil}>
    <LoadingOverlay />
  </Entering>
);

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: getTheme().surface.veil },
});
