/*
 * Draws a host's picture, name and optional topic, with a join label at the end. The whole row is
 * the button, so the label has no handler of its own. The words take the remaining width, which
 * pushes the label to the far edge.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Pressable } from '@/platform/pressable';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { rowStyles } from './rowStyles';

interface VoiceRoomRowProps {
  item: User;
  /**
   * Receives the row's `item`. A caller that already has the host at hand may ignore the argument,
   * as VoiceRooms does.
   */
  goLiveRoom: (host: User) => void;
}

/** A voice room on air. */
export const VoiceRoomRow = ({ item, goLiveRoom }: VoiceRoomRowProps) => (
  <Pressable
    role="button"
    onPress={() => goLiveRoom(item)}
    style={({ pressed }) => [rowStyles.row, pressed && rowStyles.pressed]}
  >
    <Avatar source={faceOf(item)} size={56} />
    <View style={rowStyles.texts}>
      <Text numberOfLines={1} style={textStyles.strong}>
        {item.name}
      </Text>
      {Boolean(item.roomTopic) && (
        <Text numberOfLines={1} style={textStyles.small}>
          {item.roomTopic}
        </Text>
      )}
    </View>
    <View style={styles.join}>
      <Image source={ImageAssets.soundWave_play} style={styles.wave} />
      <Text style={textStyles.strong}>{Strings.voiceRoom_join}</Text>
    </View>
  </Pressable>
);

const { space, radius, olDarkGrey } = getTheme();
/**
 * The label's rounded ground comes from this View, so the wave picture and the text share it.
 */
const styles = StyleSheet.create({
  join: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.m,
    paddingVertical: 6,
    borderRadius: radius.round,
    backgroundColor: olDarkGrey,
  },
  wave: { width: 20, height: 20 },
});
