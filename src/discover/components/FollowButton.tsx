import { StyleSheet } from 'react-native';
import { follow } from '@/core/follow';
import { getTheme } from '@/core/Theme';
import { useOptimistic } from '@/core/useOptimistic';
import type { User } from '@/models/User';
import { FollowPill } from '@/ui/FollowPill';
import { orTell } from '../state/orTell';

interface FollowButtonProps {
  member: User;
  /** Whoever is followed stays so: the list is there to find others. */
  isLasting?: boolean;
  /** The service has agreed. */
  onChange?: (isFollowed: boolean) => void;
}

/** Turns at once, and back when the service refuses. */
export function FollowButton({ member, isLasting, onChange }: FollowButtonProps) {
  const { shown, change } = useOptimistic(Boolean(member.followed), async (next) => {
    await orTell(follow(member.id ?? '', next));
    onChange?.(next);
  });
  return (
    <FollowPill
      isFollowed={shown}
      onPress={isLasting && shown ? undefined : () => void change(!shown)}
      style={styles.place}
    />
  );
}

const styles = StyleSheet.create({ place: { marginEnd: getTheme().space.l } });
