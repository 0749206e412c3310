import { type ColorValue, Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';

interface AvatarProps {
  source: ImageSourcePropType;
  size?: number;
  /** A ring around the picture, for somebody who is on air or speaking. */
  ring?: ColorValue;
  /** Draws a dot. What stands beside the picture says it to whoever listens. */
  online?: boolean;
  /** How far the picture is out of focus, for somebody whom one may not see yet. */
  blur?: number;
}

/** A person. The name beside it speaks for the picture. */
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
  // What is out of focus fades towards its edges, which lie outside.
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
