/*
 * Draws a conversation in three columns: picture, words, and time with its marks. Most decisions
 * are made before the JSX, from the room, its partner and the current user, while MessageFormatter
 * supplies the preview text, icon, colour and weight. That weight also decides whether the whole
 * row looks unread. Group rooms take their own picture and name and skip what belongs to a single
 * partner, such as blur, seasonal badge and online status.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { anonymous, cappedCount } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Room } from '@/models/Room';
import { Pressable } from '@/platform/pressable';
import { seasonalBadge } from '@/ui/badges/seasonalBadge';
import { VipLevelBadge } from '@/ui/badges/VipLevelBadge';
import { faceOf } from '@/ui/faceOf';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { headerBlur } from '@/ui/navbar/headerBlur';
import { Spoken } from '@/ui/Spoken';
import { textStyles } from '@/ui/textStyles';
import { MessageFormatter } from '../../state/MessageFormatter';
import type { ListedRoom } from '../ListedRoom';
import { ListType } from '../state/RecordListManager';
import { rowStyles } from './rowStyles';

interface RecordRowProps {
  room: ListedRoom;
  /** In the list of others than friends. */
  isProfessional: boolean;
  /**
   * Both handlers receive the room itself, so a parent can share one function among all rows.
   */
  onPress: (room: ListedRoom) => void;
  onLongPress: (room: ListedRoom) => void;
}

/**
 * The clan's own thumbnail needs both a passed review and an address; with either missing, the
 * default avatar stands in.
 */
const clanPicture = ({ groupPicture }: Room) => {
  const uri = groupPicture?.thumb?.url;
  return groupPicture?.review_status === 'passed' && uri ? { uri } : ImageAssets.img_avatar_default;
};

/** One conversation: its partner, its latest entry, and whether that was read. */
export function RecordRow(props: RecordRowProps) {
  // A membership bought meanwhile unblurs the pictures.
  const me = useUser();
  const { room, isProfessional, onPress, onLongPress } = props;
  // `other` can be missing, so each use below has to allow for that. The coin count shows only
  // when an angel looks at a target user; a count of 0 is drawn too, since just undefined is ruled
  // out.
  const { other, isGroupRoom, groupName, state, isFromSpotlight } = room;
  // Comes from the room's own mode, whereas isProfessional tells which list the row is in. This
  // one chooses the blur and the fallback face, the other the status and level badge.
  const isStar = room.mode === ListType.Professional;
  // Both parts are needed: a random text room that is no longer locked shows its partner like any
  // other room.
  const isLocked =
    Boolean(room.isRandomTextRoom) &&
    room.randomTextChatRoomState === Room.RandomTextChatRoomState.Locked;
  // 0 leaves the picture sharp, as for groups and rooms without a partner. For the others
  // headerBlur decides from the partner, the lock and the current user.
  const blur =
    other && !isGroupRoom
      ? headerBlur({ user: other, isStar, isRandomTextRoom: isLocked, isRoomLocked: isLocked }, me)
      : 0;
  // While the room is locked the name goes through `anonymous`, so the plain one isn't drawn. A
  // group shows groupName instead.
  const name = isLocked ? anonymous('*', other?.name) : (other?.name ?? '');
  const { timeHint, text, icon, color, weight } = MessageFormatter.getMessageData(room);
  // Governs two places that exclude each other: the green dot for a partner who is online, and the
  // caption with onlineStatus for one who isn't. Without a current user neither shows.
  const showsStatus = isProfessional && !isGroupRoom && me?.enableOtherUserOnlineStatus;
  const badge = isGroupRoom ? undefined : seasonalBadge(other);
  // Unread makes the name and preview heavier, colours the time and adds a mark. A blocked room
  // shows the mute icon in place of that mark, even when unread. A count of 5 gives a pill with
  // the number, while 0 or no count gives a dot.
  const isUnread = weight === 'bold';

  return (
    <Pressable
      role="button"
      onPress={() => onPress(room)}
      onLongPress={() => onLongPress(room)}
      style={({ pressed }) => [rowStyles.row, pressed && rowStyles.pressed]}
    >
      <View aria-hidden>
        <Image
          source={isGroupRoom ? clanPicture(room) : faceOf(other, isStar ? 'stranger' : 'friend')}
          blurRadius={blur}
          style={styles.picture}
        />
        {badge && <Image source={badge} style={styles.badge} />}
        {showsStatus && other?.online && <View style={styles.online} />}
      </View>
      <View style={rowStyles.texts}>
        <View style={styles.line}>
          {me?.isAngel && other?.isTargetUser && other.coin !== undefined && (
            <Text style={styles.cans}>{other.coin}</Text>
          )}
          <Text numberOfLines={1} style={[styles.name, isUnread && styles.bold]}>
            {isGroupRoom ? groupName : name}
          </Text>
          {isFromSpotlight && (
            <Image source={ImageAssets.icon_spotlight_orange} style={styles.spotlight} />
          )}
          {isProfessional && !isGroupRoom && me?.enableVLevel && !other?.hideBadge && (
            <VipLevelBadge vipBadgeLevel={other?.vipBadgeLevel} />
          )}
        </View>
        <View style={styles.line}>
          {icon && <Icon name={icon} size={16} color={color} />}
          <Text numberOfLines={1} style={[styles.preview, { color }, isUnread && styles.strong]}>
            {text}
          </Text>
        </View>
        {showsStatus && !other?.online && Boolean(other?.onlineStatus) && (
          <Text style={textStyles.caption}>{other?.onlineStatus}</Text>
        )}
      </View>
      <View style={styles.end}>
        <Text style={[textStyles.caption, isUnread && { color }]}>{timeHint}</Text>
        {state === Room.State.Block ? (
          <Icon name="icon_mute" size={16} color={getTheme().text.quiet} />
        ) : (
          isUnread && <UnreadMark count={room.unreadCount} color={color} />
        )}
        {isGroupRoom && <Text style={styles.clan}>{Strings.roomHistoryListClanTitle}</Text>}
      </View>
    </Pressable>
  );
}

/** The number of unread entries, or a dot for one not counted yet. */
const UnreadMark = ({ count = 0, color }: { count?: number; color: string }) =>
  count > 0 ? (
    <View style={[styles.count, { backgroundColor: color }]}>
      <Text style={styles.number}>{cappedCount(count)}</Text>
    </View>
  ) : (
    <View style={[styles.dot, { backgroundColor: color }]}>
      <Spoken>{Strings.hasNews}</Spoken>
    </View>
  );

/**
 * `text` is renamed because RecordRow has a local `text`, the preview, that would hide it.
 */
const { solid, olGreen, radius, surface, text: textColor, type } = getTheme();
/**
 * The same size as the avatars of the other rows, so the words line up across the lists.
 */
const SIDE = 56;
/**
 * The badge reaches 6 points beyond the picture's top and start edges. The online dot is 14 wide
 * with a border of 2 in the ground colour, which leaves 10 points of green set off from the
 * picture. Cans and clan are styles of a Text, where iOS needs the hidden overflow to round the
 * background.
 */
const styles = StyleSheet.create({
  picture: {
    width: SIDE,
    height: SIDE,
    borderRadius: radius.round,
    backgroundColor: surface.raised,
  },
  badge: { position: 'absolute', top: -6, start: -6, width: 28, height: 28 },
  online: {
    position: 'absolute',
    end: 1,
    bottom: 1,
    width: 14,
    height: 14,
    borderWidth: 2,
    borderColor: surface.ground,
    borderRadius: radius.round,
    backgroundColor: olGreen,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1, color: textColor.strong, fontSize: type.body, lineHeight: 22 },
  bold: { fontWeight: '700' },
  preview: { flexShrink: 1, fontSize: 15, lineHeight: 20 },
  strong: { fontWeight: '600' },
  cans: {
    ...textStyles.caption,
    paddingHorizontal: 6,
    borderRadius: radius.s,
    overflow: 'hidden',
    backgroundColor: olGreen,
    color: 'black',
  },
  spotlight: { width: 16, height: 16 },
  end: { minWidth: 56, alignItems: 'flex-end', gap: 6 },
  count: {
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: radius.round,
  },
  number: { color: '#06251A', fontSize: 12, fontWeight: '700' },
  dot: { width: 10, height: 10, borderRadius: radius.round },
  clan: {
    ...textStyles.caption,
    paddingHorizontal: 6,
    borderRadius: radius.s,
    overflow: 'hidden',
    backgroundColor: solid.blue,
    color: 'white',
  },
});
