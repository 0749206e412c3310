/*
 * Shows one official message as a list row, with its words emphasised until the message has been
 * read. Storage holds the id of one message, and the row counts as read when that id equals its
 * own. Pressing the row pushes a browser screen and passes it a callback; when that callback runs,
 * the row turns read and the id is stored for later mounts.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { quietly } from '@/core/quietly';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { Pressable } from '@/platform/pressable';
import { storage } from '@/platform/storage';
import { Avatar } from '@/ui/Avatar';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { rowStyles } from './rowStyles';

/** Stored with this misspelling. */
const READ_KEY = 'officalFriendId';

type Official = NonNullable<User['officialMessage']>;

interface OfficialFriendRowProps {
  /**
   * Must be present: the caller checks for a message before it draws the row.
   */
  message: NonNullable<Official['message']>;
  user: Official['user'];
  navigator: Navigator;
}

/** A message of the service. Opening its page marks it read. */
export function OfficialFriendRow({ message, user, navigator }: OfficialFriendRowProps) {
  const { id, title, url = '', content } = message;
  // Starts as read so that a message read earlier doesn't flash bold while storage is still
  // answering.
  const [isRead, setRead] = useState(true);
  // Runs again when the id changes. With id 7, a stored '7' means read, while '6' or a failed
  // lookup, turned into null, means unread.
  useEffect(() => {
    storage
      .get(READ_KEY)
      .catch(() => null)
      .then((read) => setRead(read === String(id)));
  }, [id]);

  // Pressing alone doesn't mark the message; that waits for urlOnLoaded.
  const open = () =>
    navigator.push({
      screen: 'views.BrowserView',
      title,
      passProps: {
        title,
        url,
        urlOnLoaded() {
          // The row changes at once, without waiting for the write. Storing the id replaces the
          // previous one, so a single entry is enough.
          setRead(true);
          quietly(() => storage.set(READ_KEY, String(id)));
        },
      },
    });
  return (
    <Pressable
      role="button"
      onPress={open}
      style={({ pressed }) => [rowStyles.row, pressed && rowStyles.pressed]}
    >
      <Avatar source={user?.avatar ? { uri: user.avatar } : ImageAssets.pic2} size={56} />
      <View style={rowStyles.texts}>
        <Text numberOfLines={1} style={[textStyles.body, !isRead && styles.unread]}>
          {user?.display_name ?? 'Orlem'}
        </Text>
        <Text numberOfLines={1} style={[textStyles.small, !isRead && styles.new]}>
          {content}
        </Text>
      </View>
      <Text style={textStyles.caption}>{Strings.officalCell_officalMessage}</Text>
    </Pressable>
  );
}

const { olGreen } = getTheme();
const styles = StyleSheet.create({
  unread: { fontWeight: '700' },
  new: { color: olGreen },
});
