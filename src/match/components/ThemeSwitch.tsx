/*
 * Draws a tappable bar at the screen's edge, with a close icon while isOn is true and a picture
 * otherwise. It holds no state: the parent has to change isOn when onPress runs, or the bar stays
 * as it was.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface ThemeSwitchProps {
  isOn: boolean;
  onPress: () => void;
}

/** Turns the season's theme off or on. The keys of the two texts are swapped. */
export const ThemeSwitch = ({ isOn, onPress }: ThemeSwitchProps) => (
  <Tappable onPress={onPress} style={styles.bar}>
    {isOn ? (
      <Icon name="icon_close" size={18} />
    ) : (
      <Image source={ImageAssets.img_toggle_icon_ghost} style={styles.picture} />
    )}
    <Text style={textStyles.small}>
      {isOn ? Strings.partyView_applyTheme : Strings.partyView_removeTheme}
    </Text>
  </Tappable>
);

const { space, radius, surface, touch } = getTheme();
/**
 * Start and end take the place of left and right, so in a right-to-left layout the rounded corners
 * change sides together with the edge that the bar hangs over.
 */
const styles = StyleSheet.create({
  bar: {
    alignSelf: 'flex-start',
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    // Begins outside the screen's edge.
    marginStart: -space.l,
    paddingStart: space.m,
    paddingEnd: space.l,
    borderTopEndRadius: radius.round,
    borderBottomEndRadius: radius.round,
    backgroundColor: surface.high,
  },
  picture: { width: 24, height: 24 },
});
