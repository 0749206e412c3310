import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '../Icon';
import { Tappable } from '../Tappable';

/** Says that a sheet can be pulled. */
export const Grabber = () => <View aria-hidden style={styles.grabber} />;

interface CloseSheetProps {
  /** What it means to a screen reader. */
  label?: string;
  onPress: () => void;
}

export const CloseSheet = ({ label = Strings.likeTabs_close, onPress }: CloseSheetProps) => (
  <Tappable aria-label={label} onPress={onPress} style={styles.close}>
    <Icon name="icon_close" size={20} color={text.normal} />
  </Tappable>
);

const { radius, space, text, touch } = getTheme();
const styles = StyleSheet.create({
  grabber: {
    position: 'absolute',
    alignSelf: 'center',
    top: space.s,
    width: 40,
    height: 4,
    borderRadius: radius.round,
    backgroundColor: text.faint,
  },
  close: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
});
