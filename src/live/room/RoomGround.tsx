import { Image, StyleSheet, View } from 'react-native';
import { hh, ww } from '@/core/Theme';
import { evening } from '@/ui/light';

/** The evening in which the room stands, or the picture that its host has chosen. */
export const RoomGround = ({ picture }: { picture?: string }) => (
  <View aria-hidden style={styles.ground}>
    {picture ? (
      <>
        <Image source={{ uri: picture, cache: 'force-cache' }} style={StyleSheet.absoluteFill} />
        <View style={[StyleSheet.absoluteFill, styles.shade]} />
      </>
    ) : (
      <View style={[styles.light, evening]} />
    )}
  </View>
);

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  shade: { backgroundColor: 'rgba(0,0,0,0.55)' },
  light: { width: ww, height: hh * 0.7 },
});
