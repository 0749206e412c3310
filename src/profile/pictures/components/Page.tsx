/*
 * Draws one frame as wide as the screen, in layers: the preview, the full picture, a dark veil
 * while locked, and the picture's id if there is one. Both images go through `draw`, so they share
 * blur, fit and size and lie exactly over each other. The preview is never taken away; the full
 * picture simply covers it.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Pressable } from '@/platform/pressable';
import { textStyles } from '@/ui/textStyles';
import type { ProfilePicture } from '../ProfilePicture';

interface PageProps {
  picture: ProfilePicture;
  /** For screen readers. */
  label: string;
  height: number;
  isLocked: boolean;
  /** Shows the whole picture instead of filling the frame. */
  isWhole: boolean;
  /**
   * Without it the page is disabled and screen readers hear an image, not a button.
   */
  onPress?: () => void;
}

const BLUR = 50;

/** A single picture, blurred while it is locked. */
export function Page({ picture, label, height, isLocked, isWhole, onPress }: PageProps) {
  const { source, preview, picId } = picture;
  // A locked picture fills the frame even when `isWhole` is set, so the blur leaves no empty bands
  // beside it.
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
/**
 * `overflow: 'hidden'` on the page belongs with `spread`: at a width of 400 the scale of 1.3 makes
 * a locked picture 520 wide, and the 60 on either side would otherwise lie over the neighbouring
 * pages.
 */
const styles = StyleSheet.create({
  page: { width: ww, overflow: 'hidden', backgroundColor: surface.raised },
  // Built-in pictures have their own size.
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  /** Moves the faded edges out of view. */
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
