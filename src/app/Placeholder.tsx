import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import type { Navigator } from '@/platform/navigator/types';

/** Stands for every screen that is not built yet, and closes also where its opener leaves that to the screen. */
export default function Placeholder({ navigator }: { navigator?: Navigator }) {
  useEffect(() => {
    const subscription = navigator?.listen(({ type }) => {
      if (type !== 'backPress') return;
      navigator.pop();
      navigator.dismissModal();
    });
    return () => subscription?.remove();
  }, [navigator]);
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
