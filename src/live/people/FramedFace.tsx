import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { RewardParser } from '@/core/decorations/RewardParser';
import type { Id } from '@/core/session/state';
import { Avatar } from '@/ui/Avatar';
import { decorationPicture } from '@/ui/images';

interface FramedFaceProps {
  id?: Id;
  source: ImageSourcePropType;
  size: number;
  /** What surrounds the face of somebody without a frame. */
  ring?: string;
}

/** The frame is wider than the face by this much. */
const FRAME = 1.25;

/** Somebody's face in the frame that they have chosen for live rooms. */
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
