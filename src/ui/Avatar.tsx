import { type ColorValue, Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';

interface AvatarProps {
  source: ImageSourcePropType;
  size?: number;
  /** The colour of a ring, for members who are on air or speaking. */
  ring?: ColorValue;
  /** Shows a dot. Screen readers need a text beside it. */
  online?: boolean;
  /** The blur radius, for members who are not to be recognised yet. */
  blur?: number;
}

/** A member. Screen readers read the name beside it. */
export function Avatar({ source, size = 48, ring, online, blur }: AvatarProps) {
  const dot = Math.max(10, size / 4.5);
  const picture = (
    <Image
      source={source}
      blurRadius={blur}
      style={[styles.picture, blur ? styles.veiled : null]}
    />
  );
  return (
    <View
      aria-hidden
      style={[
        styles.frame,
        { width: size, height: size },
        ring !== undefined && { borderWidth: 2, padding: 2, borderColor: ring },
      ]}
    >
      {blur ? <View style={styles.cut}>{picture}</View> : picture}
      {online && <View style={[styles.online, { width: dot, height: dot }]} />}
    </View>
  );
}

const { olGreen, surface, radius } = getTheme();
const styles = StyleSheet.create({
  frame: { borderRadius: radius.round },
  picture: {
    width: '100%',
    height: '100%',
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  cut: { flex: 1, overflow: 'hidden', borderRadius: radius.round },
  // Moves the faded edges of a blurred picture out of view.
  veiled: { transform: [{ scale: 1.3 }] },
  online: {
    position: 'absolute',
    end: 0,
    bottom: 0,
    borderWidth: 2,
    borderColor: surface.ground,
    borderRadius: radius.round,
    backgroundColor: olGreen,
  },
});
