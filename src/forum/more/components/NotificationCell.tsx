/*
 * Shows one notification: the face of its latest user, the message, its age and a sign for the
 * kind of event. Pressing the row and pressing the button for more are separate, because the
 * button stands beside the `Row` and not inside it. Unread ones differ in background and in the
 * weight and colour of the message.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { getTimePeriodText } from '@/core/time/periodTexts';
import { Strings } from '@/i18n/Strings';
import { ModelMapper } from '@/models/ModelMapper';
import { Notification } from '@/models/Notification';
import { User } from '@/models/User';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import type { GlyphName } from '@/ui/IconSelection';
import { Row } from '@/ui/Row';
import { textStyles } from '@/ui/textStyles';

interface NotificationCellProps {
  value: Notification;
  pressRow: () => void;
  showMore: () => void;
}

/**
 * These must be read before `signs`, which uses them as computed keys while the module loads.
 */
const { FollowNewArticle, ArticleNewComment, ArticleAutoFollowNewComment, ArticleNewLike } =
  Notification.TypeV2;

/**
 * An event that is not a key here, such as `FollowNewArticle`, gets no icon at the end of its row.
 */
const signs: Readonly<Record<string, GlyphName>> = {
  [ArticleNewComment]: 'icon_comment',
  [ArticleAutoFollowNewComment]: 'icon_comment',
  [ArticleNewLike]: 'icon_heart',
};

/** An event around the member's posts, and the member who caused it. */
export function NotificationCell({ value, pressRow, showMore }: NotificationCellProps) {
  // A missing event becomes an empty string, so that it can still be looked up in `signs` and
  // compared below.
  const { event = '', read, lastPushedAt } = value;
  const sign = signs[event];
  return (
    <View style={[styles.cell, !read && styles.unread]}>
      <Row onPress={pressRow} style={styles.row}>
        <Avatar
          source={faceOf(ModelMapper(value.getLatestUser(), User) ?? undefined, 'stranger')}
          size={40}
        />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={[textStyles.body, !read && styles.new]}>
            {value.getMessage()}
          </Text>
          <Text style={textStyles.caption}>
            {lastPushedAt && Strings.formatString(Strings.timeAgo, getTimePeriodText(lastPushedAt))}
          </Text>
        </View>
        {sign && <Icon name={sign} size={20} color={text.quiet} />}
      </Row>
      {event !== FollowNewArticle && (
        <IconButton
          icon="icon_more"
          size={20}
          color={text.quiet}
          label={Strings.more}
          onPress={showMore}
        />
      )}
    </View>
  );
}

const { surface, text } = getTheme();
/**
 * In the style arrays the later entry wins, so `unread` replaces the background of `cell`, and
 * `new` the colour of the body text.
 */
const styles = StyleSheet.create({
  cell: {
    minHeight: 76,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: 'rgb(34,33,40)',
    borderBottomWidth: 1,
    borderBottomColor: surface.line,
  },
  unread: { backgroundColor: 'rgb(47,46,54)' },
  row: { flex: 1, alignSelf: 'stretch' },
  texts: { flex: 1, alignItems: 'flex-start' },
  new: { color: text.strong, fontWeight: '600' },
});
