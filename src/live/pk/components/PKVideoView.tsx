import { StyleSheet, View } from 'react-native';
import type { Id } from '@/core/session/state';
import { VideoView } from '@/platform/calling';

interface PKVideoViewProps {
  userId: Id;
  /** The opponent's channel, which is heard as well. */
  channel?: string;
  isOwn?: boolean;
  /** Colour while they speak. */
  ring?: string;
}

/** A host's camera, above their portrait. */
export const PKVideoView = ({ userId, channel, isOwn = false, ring }: PKVideoViewProps) => (
  <View style={[styles.frame, ring !== undefined && { borderColor: ring }]}>
    <VideoView uid={isOwn ? 0 : Number(userId)} channel={channel} style={styles.video} />
  </View>
);

const styles = StyleSheet.create({
  frame: {
    ...StyleSheet.absoluteFill,
    borderWidth: 2,
    borderColor: 'transparent',
    pointerEvents: 'none',
  },
  video: { flex: 1 },
});
