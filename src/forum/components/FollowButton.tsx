import { StyleSheet, Text } from 'react-native';
import { follow } from '@/core/follow';
import { quietly } from '@/core/quietly';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { ForumUpdateStore } from '../ForumUpdateStore';

interface FollowButtonProps {
  author: User;
  /** What the list that has the post says. */
  hasFollowed?: boolean;
  /** The service has agreed. */
  onChange: (isFollowed: boolean) => void;
}

/** Changes when the service has agreed, on every post of the author. */
export function FollowButton({ author, hasFollowed = false, onChange }: FollowButtonProps) {
  const { id = '' } = author;
  const isFollowed = ForumUpdateStore.useFollowed(id) ?? hasFollowed;
  const { once } = useOneAtATime();
  const press = () =>
    quietly(() =>
      once(async () => {
        await follow(id, !isFollowed);
        onChange(!isFollowed);
      }),
    );
  return (
    <Tappable aria-pressed={isFollowed} onPress={press} style={styles.place}>
      <Text style={[textStyles.small, styles.pill, !isFollowed && styles.inviting]}>
        {isFollowed ? Strings.profileView_following : Strings.profileView_follow}
      </Text>
    </Tappable>
  );
}

const { space, radius, surface, text, touch, olNight } = getTheme();
const styles = StyleSheet.create({
  place: { height: touch, justifyContent: 'center' },
  pill: {
    paddingHorizontal: space.l,
    paddingVertical: 6,
    overflow: 'hidden',
    borderRadius: radius.round,
    backgroundColor: surface.fill,
    fontWeight: '600',
    color: text.normal,
  },
  inviting: { backgroundColor: 'white', color: olNight },
});
