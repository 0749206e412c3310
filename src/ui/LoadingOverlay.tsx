/*
 * Centres a labelled spinner in a layer over its parent, using the shared `late` entrance. The
 * caller's `styles` come last, so they override the placement.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Entering, late } from './dialogs/Entrance';
import { Spinner } from './Spinner';

/** Covers a screen during a request, and becomes visible if it takes a while. */
export const LoadingOverlay = ({ styles: placement }: { styles?: StyleProp<ViewStyle> }) => (
  <Entering entrance={late} style={[styles.overlay, placement]}>
    <Spinner size={36} color={getTheme().text.quiet} label={Strings.loading} />
  </Entering>
);

/**
 * Leaves 80 free above and below: in a parent 800 high, the layer covers the middle 640.
 */
const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    top: 80,
    bottom: 80,
    start: 0,
    end: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
