/*
 * Draws the face with its decorations in a square that can be pressed. Up to three sources may
 * offer a frame, and the donators' ranking adds a coloured ring and a crown. The crown gives way
 * to any frame, while the ring gives way to panelAvatarBorder alone.
 */
import { Image, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Pressable } from '@/platform/pressable';
import type { Speaker } from '@/realtime/Speaker';
import { decorationPicture, ImageAssets } from '@/ui/images';
import { winnerColor } from '@/ui/winnerColor';
import { useAvatarOnPress } from '../../people/useAvatarOnPress';
import { roomFace } from '../../room/roomFace';
import { useRoom } from '../../room/useRoom';
import { liveFont } from './LiveFont';

/** The sender's face; a press opens their card. Only the most important frame or crown is drawn. */
export function SenderFace({ sender }: { sender: Speaker }) {
  const { avatar: side, messagesAvatar, donatorsRankingCrown } = liveFont();
  const { id, panelAvatarBorder, message_avatar_border, donatorsRanking = 0, name } = sender;
  const knight = useRoom().knight.useDecorationOf(id);
  const open = useAvatarOnPress();
  // Ranks count from 1: rank 1 reads entry 0. The default of 0 reads entry -1, which doesn't
  // exist, so there is no ring or crown.
  const winner = winnerColor[donatorsRanking - 1];
  // The first one that is set wins, with the knight's border ahead of the sender's own two.
  // Changing the order changes who sees which frame.
  const frame = decorationPicture(
    knight?.avatar_border || panelAvatarBorder || message_avatar_border,
  );
  return (
    <Pressable
      role="button"
      aria-label={name}
      onPress={() => open(sender)}
      style={[styles.place, { width: side, height: side }]}
    >
      <Image
        source={roomFace(sender)}
        style={[
          styles.face,
          { width: messagesAvatar, height: messagesAvatar },
          winner && !panelAvatarBorder && { borderWidth: 1, borderColor: winner.defaultColor },
        ]}
      />
      {frame ? (
        <Image aria-hidden source={frame} style={[styles.frame, { width: side, height: side }]} />
      ) : (
        winner && (
          <Image
            aria-hidden
            source={ImageAssets[winner.icon]}
            style={[styles.frame, donatorsRankingCrown]}
          />
        )
      )}
      <View style={styles.touch} />
    </Pressable>
  );
}

/** Widens the touch area of the small face. */
const AROUND = -7;
const { radius } = getTheme();
/**
 * The touch layer reaches 7 beyond each side. In size S the face's square of 30 thus becomes 44.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
  face: { borderRadius: radius.round },
  frame: { position: 'absolute' },
  touch: { position: 'absolute', top: AROUND, bottom: AROUND, start: AROUND, end: AROUND },
});
