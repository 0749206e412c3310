import { StyleSheet } from 'react-native';
import { getTheme, isIphoneX } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '../Icon';
import { Tappable } from '../Tappable';

/** Stands in the upper corner of the screen, outside the dialog that it closes. */
export const CloseIcon = ({ onPress }: { onPress: () => void }) => (
  <Tappable aria-label={Strings.likeTabs_close} onPress={onPress} style={styles.button}>
    <Icon name="icon_close" size={20} />
  </Tappable>
);

const { surface, radius, touch } = getTheme();
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    start: 16,
    top: isIphoneX() ? 50 : 25,
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: surface.high,
  },
});
