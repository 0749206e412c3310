/*
 * Draws the clan's picture and name over two fixed welcoming texts. Both come from `roomCall` in
 * the chat's model, not from a partner as in a chat of two.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Avatar } from '@/ui/Avatar';
import { ImageAssets } from '@/ui/images';
import { centred, textStyles } from '@/ui/textStyles';
import { useChat } from '../ChatContext';

/** Welcomes to the clan's conversation before its first entry. */
export function ClanHeader() {
  const { groupName, groupPicture } = useChat().model.use().roomCall;
  // Without a picture, or with one that has no `thumb`, `uri` is undefined and the default avatar
  // is drawn.
  const uri = groupPicture?.thumb?.url;
  return (
    <View style={styles.card}>
      <Avatar source={uri ? { uri } : ImageAssets.img_avatar_default} size={88} />
      <Text style={textStyles.title}>{groupName}</Text>
      <Text style={[textStyles.strong, centred]}>{Strings.chatroomViewClanEmptyTitle}</Text>
      <Text style={[textStyles.small, centred]}>{Strings.chatroomViewClanEmptyDesc}</Text>
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: space.xs, paddingVertical: space.xl },
});
