/*
 * Fits a streamer into the common member row: face, intro, a press that opens them, and a follow
 * button marked as lasting.
 */
import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import type { User } from '@/models/User';
import { Avatar } from '@/ui/Avatar';
import { FollowButton } from '@/ui/FollowButton';
import { faceOf } from '@/ui/faceOf';
import { FACE, MemberRow } from '@/ui/members/MemberRow';

interface StreamerRowProps {
  member: User;
  open: (member: User) => void;
  /**
   * Gets no argument, so a caller learns that the button reported a change but not which one.
   * Without it the button works just the same.
   */
  onFollowed?: () => void;
}

export const StreamerRow = ({ member, open, onFollowed }: StreamerRowProps) => (
  <MemberRow
    member={member}
    face={<Avatar size={FACE} source={faceOf(member)} />}
    detail={member.intro}
    onPress={() => open(member)}
    action={<FollowButton isLasting member={member} onChange={onFollowed} style={styles.follow} />}
  />
);

const styles = StyleSheet.create({ follow: { marginEnd: getTheme().space.l } });
