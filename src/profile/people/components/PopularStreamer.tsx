/*
 * Draws one recommended member as a row that opens the profile, with a pill to follow at its end.
 */
import { StyleSheet } from 'react-native';
import { follow } from '@/core/follow';
import { getTheme } from '@/core/Theme';
import { useOptimistic } from '@/core/useOptimistic';
import type { User } from '@/models/User';
import { Avatar } from '@/ui/Avatar';
import { FollowPill } from '@/ui/FollowPill';
import { faceOf } from '@/ui/faceOf';
import { FACE, MemberRow } from '../MemberRow';

interface PopularStreamerProps {
  member: User;
  open: (member: User) => void;
}

export function PopularStreamer({ member, open }: PopularStreamerProps) {
  // The callback ignores which state is wanted and just follows. That fits because the pill asks
  // for `true` alone, and has no press handler once `shown` is true.
  const { shown, change } = useOptimistic(Boolean(member.followed), () => follow(member.id ?? ''));
  return (
    <MemberRow
      member={member}
      face={<Avatar size={FACE} source={faceOf(member)} />}
      detail={member.intro}
      onPress={() => open(member)}
      action={
        <FollowPill
          isFollowed={shown}
          onPress={shown ? undefined : () => void change(true)}
          style={styles.follow}
        />
      }
    />
  );
}

const styles = StyleSheet.create({ follow: { marginEnd: getTheme().space.l } });
