import { StyleSheet, Text } from 'react-native';
import { follow } from '@/core/follow';
import { getTheme } from '@/core/Theme';
import { FollowBtn } from '@/core/tracking/ButtonNames';
import { useOptimistic } from '@/core/useOptimistic';
import { ForumUpdateStore } from '@/forum/ForumUpdateStore';
import { Strings } from '@/i18n/Strings';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useShown } from '../state/ShownProfile';

/** Turns at once, and back when the service refuses. */
export function FollowButton() {
  const { member, buttonClickEvent, ...opener } = useShown();
  const isFollowed = ForumUpdateStore.useFollowed(member.id) ?? Boolean(member.followed);
  const { shown, isSaving, change } = useOptimistic(isFollowed, (next) =>
    follow(member.id ?? '', next),
  );
  async function press() {
    if (isSaving) return;
    buttonClickEvent(shown ? FollowBtn.Unfollow : FollowBtn.Follow);
    if (await change(!shown)) (shown ? opener.unfollow : opener.follow)?.();
  }
  return (
    <Tappable aria-pressed={shown} onPress={press} style={styles.place}>
      <Text style={[textStyles.small, styles.pill, !shown && styles.inviting]}>
        {shown ? Strings.profileView_following : Strings.profileView_follow}
      </Text>
    </Tappable>
  );
}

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
