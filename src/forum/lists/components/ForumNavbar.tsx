import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { clearForumNotificationCount, useUnreadCounts } from '@/core/mainScreen/unreadCounts';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import type { Navigator } from '@/platform/navigator/types';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { SettingsAvatarButton } from '@/ui/navbar/SettingsAvatarButton';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { openComposer } from '../../openComposer';
import { openFilter } from '../state/openFilter';

interface ForumNavbarProps {
  navigator: Navigator;
  /** It lies above another screen, to which its arrow leads back. */
  isPushed?: boolean;
  onPublished: (post: ArticleJson) => void;
}

const MOST = 99;

export function ForumNavbar({ navigator, isPushed, onPublished }: ForumNavbarProps) {
  const { top } = useSafeAreaInsets();
  const unread = Math.min(useUnreadCounts().forum, MOST);
  function openNotifications() {
    clearForumNotificationCount();
    navigator.push({ screen: 'views.NotificationView', title: Strings.notificationTitle });
  }
  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <View style={styles.side}>
        {isPushed ? (
          <Button icon="icon_back" label={Strings.back ?? ''} onPress={() => navigator.pop()} />
        ) : (
          <SettingsAvatarButton navigator={navigator} />
        )}
      </View>
      <Text role="heading" numberOfLines={1} style={textStyles.title}>
        {Strings.mainViewTitleForum}
      </Text>
      <View style={[styles.side, styles.end]}>
        <Button
          icon="icon_preference"
          label={Strings.forumSetting}
          onPress={() => openFilter(navigator)}
        />
        <Button
          icon="icon_add"
          label={Strings.createNewVoicePost}
          onPress={() => void openComposer(navigator, { onPublished })}
        />
        <Tappable
          aria-label={
            unread > 0 ? `${Strings.notificationTitle}, ${unread}` : Strings.notificationTitle
          }
          onPress={openNotifications}
          style={styles.button}
        >
          {unread > 0 ? (
            <Text style={[textStyles.caption, styles.count]}>{unread}</Text>
          ) : (
            <Icon name="icon_notification" />
          )}
        </Tappable>
      </View>
    </View>
  );
}

interface ButtonProps {
  icon: GlyphName;
  label: string;
  onPress: () => void;
}

const Button = ({ icon, label, onPress }: ButtonProps) => (
  <Tappable aria-label={label} onPress={onPress} style={styles.button}>
    <Icon name={icon} />
  </Tappable>
);

const { space, touch, radius, solid } = getTheme();
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.s },
  side: { flex: 1, minHeight: 52, flexDirection: 'row', alignItems: 'center' },
  end: { justifyContent: 'flex-end' },
  button: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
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
