/*
 * Draws one conversation with a pill that shares the live room into it. The pill shows the shared
 * state at once through useOptimistic while `share` runs, and takes no more presses as long as
 * that state is shown.
 */
import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Room } from '@/models/Room';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { FACE, MemberRow } from '@/ui/members/MemberRow';
import { StatePill } from '@/ui/StatePill';
import { useOptimistic } from '@/ui/useOptimistic';

interface RoomRowProps {
  room: Room;
  share: () => Promise<void>;
}

/** A clan, or a friend. Once the room was shared there, it stays so. */
export function RoomRow({ room, share }: RoomRowProps) {
  const { id, other, isGroupRoom, groupName, groupPicture } = room;
  // Starts from what the list says, so a row that the list marks as shared later gets that through
  // `room.isShared`.
  const { shown, change } = useOptimistic(Boolean(room.isShared), share);
  // A clan has a picture of its own, a private conversation shows the other person. The second
  // argument differs between the two as well.
  const face = isGroupRoom
    ? faceOf({ picture: groupPicture }, 'stranger')
    : faceOf(other, 'friend');
  return (
    <MemberRow
      member={{ name: isGroupRoom ? groupName : other?.name }}
      face={<Avatar size={FACE} source={face} />}
      action={
        <StatePill
          text={shown ? Strings.liveStreamSettingShared : Strings.liveStreamSettingShare}
          isOn={shown}
          onPress={shown || id === undefined ? undefined : () => void change(true)}
          style={styles.share}
        />
      }
    />
  );
}

const styles = StyleSheet.create({ share: { marginEnd: getTheme().space.l } });
