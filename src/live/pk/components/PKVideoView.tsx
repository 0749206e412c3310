import { StyleSheet, View } from 'react-native';
import type { Id } from '@/core/session/state';
import { VideoView } from '@/platform/calling';

interface PKVideoViewProps {
  userId: Id;
  /** The other host's, whose room is heard beside the own one. */
  channel?: string;
  isOwn?: boolean;
  /** Around a host who is heard. */
  ring?: string;
}

/** The camera of one of the hosts, over their portrait until it comes. */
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
