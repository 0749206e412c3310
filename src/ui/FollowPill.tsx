import { StyleSheet, Text, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Tappable } from './Tappable';
import { textStyles } from './textStyles';

interface FollowPillProps {
  isFollowed: boolean;
  /** Without it nothing can be changed here. */
  onPress?: () => void;
  style?: ViewStyle;
}

/** Says whether the member follows somebody, also on top of a picture. */
export const FollowPill = ({ isFollowed, onPress, style }: FollowPillProps) => (
  <Tappable
    aria-pressed={isFollowed}
    disabled={!onPress}
    onPress={onPress}
    style={[styles.place, style]}
  >
    <Text style={[textStyles.small, styles.pill, !isFollowed && styles.inviting]}>
      {isFollowed ? Strings.profileView_following : Strings.profileView_follow}
    </Text>
  </Tappable>
);

const { space, radius, touch, surface, olNight } = getTheme();
const styles = StyleSheet.create({
  place: { height: touch, justifyContent: 'center' },
  pill: {
    paddingHorizontal: space.l,
    paddingVertical: 6,
    overflow: 'hidden',
    borderRadius: radius.round,
    backgroundColor: surface.high,
    fontWeight: '600',
    color: 'white',
  },
  inviting: { backgroundColor: 'white', color: olNight },
});
