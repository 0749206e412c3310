import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Spinner } from './Spinner';

/** Lies over a screen while a request of its runs. */
export const LoadingOverlay = ({ styles: placement }: { styles?: StyleProp<ViewStyle> }) => (
  <View style={[styles.overlay, placement]}>
    <Spinner size={36} color={getTheme().text.quiet} label={Strings.loading} />
  </View>
);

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
