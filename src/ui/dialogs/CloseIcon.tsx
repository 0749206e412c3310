import { StyleSheet } from 'react-native';
import { getTheme, isIphoneX } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { IconButton } from '../IconButton';

/** Closes a dialog, from the upper corner of the screen. */
export const CloseIcon = ({ onPress }: { onPress: () => void }) => (
  <IconButton
    icon="icon_close"
    size={20}
    label={Strings.likeTabs_close}
    onPress={onPress}
    style={styles.button}
  />
);

const { surface, radius, space, touch } = getTheme();
const TOP = isIphoneX() ? 50 : 25;
/** Content below the button starts here. */
export const BELOW_CLOSE_ICON = TOP + touch + space.s;

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    start: 16,
    top: TOP,
    borderRadius: radius.round,
    backgroundColor: surface.high,
  },
});
