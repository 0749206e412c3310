/*
 * Shows the host's knight as a framed avatar, or a default picture and label while there is none.
 * It follows the room's knight state, so a new knight appears without reopening the room.
 */
import { Image, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { useRoom } from '../room/useRoom';

/** The host's knight in the room's head. A press opens the offer to replace them. */
export function KnightBadge() {
  const { knight, panels } = useRoom();
  const member = knight.usePart((guard) => guard.knight);
  return (
    <Tappable
      aria-label={`${Strings.guardian_knight}: ${member?.name ?? Strings.no_guardian_knight}`}
      onPress={() => panels.showPanel('guardianKnight', {})}
      style={styles.knight}
    >
      <Avatar source={member ? faceOf(member) : ImageAssets.img_avatar_default} size={26} />
      <Image source={ImageAssets.img_knight_frame} style={styles.frame} />
      <Image source={ImageAssets.img_knight_frame_badge} style={styles.badge} />
    </Tappable>
  );
}

const { touch } = getTheme();
const SIZE = 28;
/**
 * The space between the touch area and the centred frame. If touch were 44, this would be (44 −
 * 28) / 2 = 8, and the small badge would start at 6, two beyond the frame's corner.
 */
const edge = (touch - SIZE) / 2;
const styles = StyleSheet.create({
  knight: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  frame: { position: 'absolute', width: SIZE, height: SIZE },
  badge: { position: 'absolute', start: edge - 2, top: edge - 2, width: 12, height: 12 },
});
