import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Avatar } from '@/ui/Avatar';
import { FollowPill } from '@/ui/FollowPill';
import { faceOf } from '@/ui/faceOf';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { textStyles } from '@/ui/textStyles';
import { useCloseRoom } from '../room/useCloseRoom';
import { useRoom } from '../room/useRoom';

/** Whose room it is, how many are here, and the way out. */
export function RoomHeader() {
  const { isHost, about, gifts, hostInfo } = useRoom();
  const { user, userCount, followUI } = about.use();
  const earned = gifts.totals.usePart(
    ({ catnipOriginal, giftCount }) => catnipOriginal + giftCount,
  );
  const { leave, minimize } = useCloseRoom();
  return (
    <View style={styles.bar}>
      <View style={styles.card}>
        <Avatar source={faceOf(user)} size={32} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={[textStyles.small, styles.name]}>
            {user.name?.split(', ')[0]}
          </Text>
          <View style={styles.figures}>
            <Icon name="icon_audio" size={12} color={text.quiet} />
            <Text style={textStyles.caption}>{userCount}</Text>
            <Icon name="icon_mint" size={12} color={text.quiet} />
            <Text style={textStyles.caption}>{commafy(earned)}</Text>
          </View>
        </View>
        {!isHost && !followUI && <FollowPill isFollowed={false} onPress={hostInfo.followControl} />}
      </View>
      <IconButton
        icon={isHost ? 'icon_close' : 'icon_down'}
        label={isHost ? Strings.angelRadioView_streamerDestroyRoom : Strings.minimizeRoom}
        onPress={isHost ? leave : minimize}
      />
    </View>
  );
}

const { space, radius, surface, text } = getTheme();
const styles = StyleSheet.create({
  bar: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingEnd: space.xs,
  },
  card: {
    maxWidth: '70%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingStart: space.l,
    paddingEnd: space.s,
    borderTopEndRadius: radius.round,
    borderBottomEndRadius: radius.round,
    backgroundColor: surface.fill,
  },
  words: { flexShrink: 1, paddingVertical: space.xs },
  name: { color: text.strong, fontWeight: '600' },
  figures: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
