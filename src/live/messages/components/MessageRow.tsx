import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { textStyles } from '@/ui/textStyles';
import { roomFace } from '../../room/roomFace';
import type { ChatLine } from '../ChatLine';
import { MessageType } from '../MessageType';

const words = ({ type, text, gift, totalCount = 1 }: ChatLine): string => {
  if (type === MessageType.Join) return Strings.angelRadioView_joinRoom;
  if (type === MessageType.LikeThis) return Strings.angelRadioView_likeThisMessage;
  if (type === MessageType.Follow) return Strings.angelRadioView_followStreamer;
  if (type !== MessageType.Gift) return text ?? '';
  const run = totalCount > 1 ? ` x ${totalCount}` : '';
  const name = String(gift?.gift_name ?? '');
  return `${Strings.formatString(Strings.angelRadioView_sendGift, name)}(${commafy(gift?.coin ?? 0)})${run}`;
};

/** One line of the conversation. */
export const MessageRow = memo(({ line }: { line: ChatLine }) => {
  const { user, mention } = line;
  return (
    <View style={styles.row}>
      {user && <Image source={roomFace(user)} style={styles.face} />}
      <Text style={[textStyles.small, styles.text]}>
        {user && <Text style={styles.name}>{user.name} </Text>}
        {mention && <Text style={styles.mention}>{mention}</Text>}
        {words(line)}
      </Text>
    </View>
  );
});

const { space, radius, text, linkBlue } = getTheme();
const styles = StyleSheet.create({
  row: {
    maxWidth: '88%',
    alignSelf: 'flex-start',
    flexDirection: 'row',
    gap: space.s,
    paddingHorizontal: space.s,
    paddingVertical: space.xs,
    borderRadius: radius.s,
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
  face: { width: 24, height: 24, borderRadius: radius.round },
  text: { flexShrink: 1, color: text.normal },
  name: { fontWeight: '600', color: text.strong },
  mention: { color: linkBlue },
});
