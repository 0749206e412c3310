import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';

/** At the upper end of what has news. */
export const NewsDot = () => <View style={styles.dot} />;

const { olRed, radius } = getTheme();
const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: 6,
    end: 6,
    width: 8,
    height: 8,
    borderRadius: radius.round,
    backgroundColor: olRed,
  },
});
