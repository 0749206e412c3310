/*
 * Builds the forum's top bar: a back arrow or the settings avatar at the start, and filter,
 * composer and notifications at the end. The number of unread notifications comes from a hook, so
 * the bar redraws when it changes and swaps the bell for a red count. A post published from the
 * composer is handed to `onPublished`, through which the forum list can show it.
 */
import { StyleSheet, Text } from 'react-native';
import { clearForumNotificationCount, useUnreadCounts } from '@/core/mainScreen/unreadCounts';
import { getTheme, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import type { Navigator } from '@/platform/navigator/types';
import { IconButton } from '@/ui/IconButton';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import { TabNavbar } from '@/ui/navbar/TabNavbar';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { openComposer } from '../../openComposer';
import { openFilter } from '../state/openFilter';

interface ForumNavbarProps {
  navigator: Navigator;
  /** It lies above another screen, to which its arrow leads back. */
  isPushed?: boolean;
  /**
   * Passed on to the composer; this bar does nothing with the post itself.
   */
  onPublished: (post: ArticleJson) => void;
}

/**
 * Caps the badge so that it stays two digits wide.
 */
const MOST = 99;

export function ForumNavbar({ navigator, isPushed, onPublished }: ForumNavbarProps) {
  // With 120 unread this gives 99, with 5 it gives 5, and 0 brings back the bell. The label for
  // screen readers carries the same capped number.
  const unread = Math.min(useUnreadCounts().forum, MOST);
  // Shared by the bell and the count, so both clear the counter first and then push the screen,
  // even when there was nothing unread.
  function openNotifications() {
    clearForumNotificationCount();
    navigator.push({ screen: 'views.NotificationView', title: Strings.notificationTitle });
  }
  // A pushed forum needs a way back; as a main tab it has none and offers the settings there.
  const start = isPushed ? (
    <IconButton icon="icon_back" label={Strings.back} onPress={() => navigator.pop()} />
  ) : (
    <SettingsAvatarButton navigator={navigator} />
  );
  const end = (
    <>
      <IconButton
        icon="icon_preference"
        label={Strings.forumSetting}
        onPress={() => openFilter(navigator)}
      />
      <IconButton
        icon="icon_add"
        label={Strings.createNewVoicePost}
        onPress={() => void openComposer(navigator, { onPublished })}
      />
      {unread > 0 ? (
        <Tappable
          aria-label={`${Strings.notificationTitle}, ${unread}`}
          onPress={openNotifications}
          style={styles.unread}
        >
          <Text style={[textStyles.caption, styles.count]}>{unread}</Text>
        </Tappable>
      ) : (
        <IconButton
          icon="icon_notification"
          label={Strings.notificationTitle}
          onPress={openNotifications}
        />
      )}
    </>
  );
  // `ww` is compared strictly: 359 counts as crowded, 360 does not.
  return (
    <TabNavbar title={Strings.mainViewTitleForum} start={start} end={end} isCrowded={ww < 360} />
  );
}

const { space, touch, radius, solid } = getTheme();
/**
 * The outer box keeps the full touch size, while the red badge inside is only as large as its
 * digits need, with 24 as the least width.
 */
const styles = StyleSheet.create({
  unread: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  count: {
    minWidth: 24,
    overflow: 'hidden',
    paddingHorizontal: space.xs,
    paddingVertical: space.xs,
    borderRadius: radius.round,
    textAlign: 'center',
    fontWeight: '700',
    color: 'white',
    backgroundColor: solid.red,
  },
});
