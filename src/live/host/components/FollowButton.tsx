/*
 * Draws a white pill inside a larger touch area, and leaves the following itself to the caller's
 * onPress.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

/** A small button beside the host's name. */
export const FollowButton = ({ onPress }: { onPress: () => void }) => (
  <Tappable onPress={onPress} style={styles.place}>
    <Text numberOfLines={1} style={[textStyles.caption, styles.pill]}>
      {Strings.profileView_follow}
    </Text>
  </Tappable>
);

/**
 * The area is at least touch wide and high, though the pill is smaller. A long translation is cut
 * to one line at 96 points. Hidden overflow clips the white background to the round corners.
 */
const { space, radius, touch, olNight } = getTheme();
const styles = StyleSheet.create({
  place: { height: touch, minWidth: touch, maxWidth: 96, justifyContent: 'center' },
  pill: {
    overflow: 'hidden',
    paddingHorizontal: space.m,
    paddingVertical: 6,
    borderRadius: radius.round,
    backgroundColor: 'white',
    textAlign: 'center',
    fontWeight: '700',
    color: olNight,
  },
});
