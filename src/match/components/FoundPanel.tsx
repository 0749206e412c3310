import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { StatusText } from '@/platform/spoken';
import { Entering } from '@/ui/dialogs/Entrance';
import { textStyles } from '@/ui/textStyles';

const coming = { animate: { scale: 0.7, opacity: 0 }, duration: 400 };

/** Shown until the call opens. */
export const FoundPanel = () => (
  <View style={styles.panel}>
    <Entering entrance={coming} settles>
      <StatusText style={[textStyles.display, styles.text]}>{Strings.matchHint}</StatusText>
    </Entering>
  </View>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  panel: { flex: 1, justifyContent: 'flex-end', padding: space.xl, paddingBottom: 120 },
  text: { textAlign: 'center', color: '#FFE3C8' },
});
