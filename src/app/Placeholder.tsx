import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';

/** Stands for every screen that is not built yet. */
export default function Placeholder() {
  return (
    <View style={styles.screen}>
      <Text style={styles.text}>This screen is not here yet.</Text>
    </View>
  );
}

const { space, text, type } = getTheme();
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: space.xl },
  text: { color: text.quiet, fontSize: type.body, textAlign: 'center' },
});
