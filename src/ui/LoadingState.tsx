import { StyleSheet, View } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { Spinner } from './Spinner';

/** Fills the place of what is still being loaded. */
export const LoadingState = () => (
  <View style={styles.state}>
    <Spinner size={32} label={Strings.loading} />
  </View>
);

const styles = StyleSheet.create({
  state: { flexGrow: 1, minHeight: 120, alignItems: 'center', justifyContent: 'center' },
});
