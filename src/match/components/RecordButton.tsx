import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';

/** The partners of earlier matches, on whom the member can still decide. */
export function RecordButton({ navigator }: { navigator: Navigator }) {
  const title = Strings.matchHistoryView_title;
  const open = () => navigator.push({ screen: 'views.MatchHistoryView', title });
  return (
    <Tappable aria-label={title} onPress={open} style={styles.button}>
      <Icon name="icon_record" />
    </Tappable>
  );
}

const { touch } = getTheme();
const styles = StyleSheet.create({
  button: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
});
