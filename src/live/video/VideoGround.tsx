/*
 * Draws the video that fills the room, with a gradient over it that is dark at the top, clear from
 * 22% to 50% of the height, and darkest at the bottom. It ignores touches.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { VideoView } from '@/platform/calling';
import { useRoom } from '../room/useRoom';
import { useScene } from '../room/useScene';

/** The host's video, filling the room. */
export default function VideoGround() {
  const { video } = useRoom();
  const shown = video.useShown();
  // Compares with undefined because 0 is a valid id: it stands for the own camera.
  if (useScene() !== 'video' || shown === undefined) return null;
  return (
    <View style={styles.ground}>
      <VideoView uid={shown} style={StyleSheet.absoluteFill} />
      <LinearGradient colors={dusk} locations={[0, 0.22, 0.5, 1]} style={StyleSheet.absoluteFill} />
    </View>
  );
}

/** Keeps texts readable on any picture. */
const dusk = ['rgba(0,0,0,0.65)', 'rgba(0,0,0,0)', 'rgba(0,0,0,0)', 'rgba(0,0,0,0.8)'] as const;
const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
});
