/*
 * Draws a small close icon on a round disc, inside a larger area that takes the press. It asks for
 * no confirmation: a press goes straight to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';

/** The delete button in a picture's corner. */
export const RemoveMark = ({ onPress }: { onPress: () => void }) => (
  <Tappable aria-label={Strings.removeProfilePicture} onPress={onPress} style={styles.touch}>
    <View style={styles.mark}>
      <Icon name="icon_close" size={16} />
    </View>
  </Tappable>
);

const { surface, radius, touch } = getTheme();
/**
 * Placed against the parent's top and start corner, so it changes sides in right-to-left
 * languages. The visible disc is 26 wide, while the touch area around it has the theme's touch
 * size.
 */
const styles = StyleSheet.create({
  touch: {
    position: 'absolute',
    top: 0,
    start: 0,
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
  },
  mark: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: surface.high,
  },
});
