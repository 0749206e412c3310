import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { RewardParser } from '@/core/decorations/RewardParser';
import type { Id } from '@/core/session/state';
import { Avatar } from '@/ui/Avatar';
import { decorationPicture } from '@/ui/images';

interface FramedFaceProps {
  id?: Id;
  source: ImageSourcePropType;
  size: number;
  /** The ring's colour for faces without a frame. */
  ring?: string;
}

/** The frame's width, by that of the face. */
const FRAME = 1.25;

/** A face with the frame chosen for live rooms. */
export function FramedFace({ id, source, size, ring }: FramedFaceProps) {
  const frame = id !== undefined && RewardParser.getSelectedRewards('streamer_avatar', id)[0]?.url;
  if (!frame) return <Avatar source={source} size={size} ring={ring} />;
  const side = size * FRAME;
  return (
    <View style={styles.face}>
      <Avatar source={source} size={size} />
      <Image
        aria-hidden
        source={decorationPicture(frame)}
        style={[styles.frame, { width: side, height: side }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  face: { alignItems: 'center', justifyContent: 'center' },
  frame: { position: 'absolute' },
});
