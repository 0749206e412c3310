import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { closeTop } from '@/platform/navigator/navigator';
import type { Navigator } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { useWayOut } from '@/ui/useWayOut';

/**
 * Stands for every screen that is not built yet. It has a way out of its own, since many openers leave
 * the bar and the back press to the screen.
 */
export default function Placeholder({ navigator }: { navigator?: Navigator }) {
  useWayOut(navigator);
  return (
    <View style={styles.screen}>
      <Text style={styles.text}>This screen is not here yet.</Text>
      {navigator && <Button tone="quiet" text={Strings.likeTabs_close} onPress={closeTop} />}
    </View>
  );
}

const { space, text, type } = getTheme();
const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.l,
    padding: space.xl,
  },
  text: { color: text.quiet, fontSize: type.body, textAlign: 'center' },
});
