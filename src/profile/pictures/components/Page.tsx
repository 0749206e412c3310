import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Pressable } from '@/platform/pressable';
import { textStyles } from '@/ui/textStyles';
import type { ProfilePicture } from '../ProfilePicture';

interface PageProps {
  picture: ProfilePicture;
  /** What a screen reader says. */
  label: string;
  height: number;
  isLocked: boolean;
  /** The whole picture is seen; otherwise it fills its place. */
  isWhole: boolean;
  onPress?: () => void;
}

const BLUR = 50;

/** One picture, out of focus while it is locked. */
export function Page({ picture, label, height, isLocked, isWhole, onPress }: PageProps) {
  const { source, preview, picId } = picture;
  const draw = (drawn: ImageSourcePropType) => (
    <Image
      source={drawn}
      blurRadius={isLocked ? BLUR : 0}
      resizeMode={isWhole && !isLocked ? 'contain' : 'cover'}
      style={[styles.picture, isLocked && styles.spread]}
    />
  );
  return (
    <Pressable
      role={onPress ? 'button' : 'img'}
      aria-label={label}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.page, { height }]}
    >
      {preview && draw(preview)}
      {draw(source)}
      {isLocked && <View style={styles.veil} />}
      {picId && <Text style={[textStyles.caption, styles.id]}>Pic ID: {picId}</Text>}
    </Pressable>
  );
}

const { surface, space } = getTheme();
const styles = StyleSheet.create({
  page: { width: ww, overflow: 'hidden', backgroundColor: surface.raised },
  // Drawn pictures have a size of their own.
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  /** What is out of focus fades towards its edges. */
  spread: { transform: [{ scale: 1.3 }] },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.3)' },
  id: {
    position: 'absolute',
    start: 0,
    bottom: 0,
    padding: space.xs,
    color: 'white',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
});
