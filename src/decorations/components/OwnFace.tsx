import { Image, StyleSheet, View } from 'react-native';
import { useUser } from '@/core/useUser';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { decorationPicture } from '@/ui/images';

interface OwnFaceProps {
  size: number;
  /** The frame's picture. It reaches over the edge of the face. */
  frame?: string;
}

/** The member as others see them in live rooms. */
export function OwnFace({ size, frame }: OwnFaceProps) {
  const side = size * 1.25;
  return (
    <View style={[styles.face, { width: side, height: side }]}>
      <Avatar source={faceOf(useUser(), 'profile', 'large')} size={size} />
      {frame && <Image source={decorationPicture(frame)} aria-hidden style={styles.frame} />}
    </View>
  );
}

const styles = StyleSheet.create({
  face: { alignItems: 'center', justifyContent: 'center' },
  frame: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
