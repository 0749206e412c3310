import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { shortName } from '@/core/wording';
import type { User } from '@/models/User';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { textStyles } from '@/ui/textStyles';
import { RoomGround } from '../RoomGround';

/** A room that a swipe leads to, until the member is in it. */
export const RoomPreview = ({ host }: { host: User }) => (
  <View style={styles.page}>
    <RoomGround picture={host.backgroundPicture} />
    <Avatar source={faceOf(host)} size={88} />
    <Text numberOfLines={1} style={textStyles.large}>
      {shortName(host.name)}
    </Text>
    <Text numberOfLines={2} style={[textStyles.small, styles.topic]}>
      {host.roomTopic}
    </Text>
  </View>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.s },
  topic: { maxWidth: 280, textAlign: 'center' },
});
