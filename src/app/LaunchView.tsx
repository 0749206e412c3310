import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';

export function LaunchView() {
  return (
    <View style={styles.screen}>
      <Text style={styles.name}>Orlem</Text>
    </View>
  );
}

const { olNight } = getTheme();
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: olNight },
  name: { color: 'white', fontSize: 28, fontWeight: '700' },
});
