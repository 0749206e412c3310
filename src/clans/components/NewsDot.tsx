/*
 * Lays a small dot over the view around it, with words for those who can't see the colour.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Spoken } from '@/ui/Spoken';

/** A dot at the icon's upper end. */
export const NewsDot = () => (
  <View style={styles.dot}>
    <Spoken>{Strings.hasNews}</Spoken>
  </View>
);

const { olRed, radius } = getTheme();
/**
 * Absolute, so the dot moves nothing. end changes sides in right-to-left languages.
 */
const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: -2,
    end: -6,
    width: 8,
    height: 8,
    borderRadius: radius.round,
    backgroundColor: olRed,
  },
});
