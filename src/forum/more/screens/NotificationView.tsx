import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenView } from '@/core/tracking/useScreenView';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { openPermissionPage } from '@/ui/dialogs/openPermissionPage';
import { EmptyState } from '@/ui/EmptyState';
import { PagedListView } from '@/ui/PagedListView';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { openComposer } from '../../openComposer';
import { NotificationCell } from '../components/NotificationCell';
import { useNotifications } from '../state/useNotifications';
import { usePushPermission } from '../state/usePushPermission';

/** Events around the posts that the member wrote, commented or follows. */
export default function NotificationView({ navigator }: ScreenProps<'views.NotificationView'>) {
  const { buttonClickEvent } = useScreenTracking('NotificationView');
  useScreenView('NotificationView');
  const { list, open, offerSilence } = useNotifications(navigator);
  const isTold = usePushPermission();
  useEffect(() => quietly(() => ApiClient.sharedInstance().readNotificationsAllV2()), []);

  function openSettings() {
    buttonClickEvent('NotificationDialogGoSetting_notificationView');
    openPermissionPage('app-settings://notification/myapp');
  }
  const write = () =>
    void openComposer(navigator, {
      onPublished: (post) =>
        navigator.push({ screen: 'views.ForumDetailView', passProps: { post } }),
    });
  const hasRows = list.use().rows.length > 0;
  return (
    <SceneContainer>
      <PagedListView
        list={list}
        draw={(notification) => (
          <NotificationCell
            value={notification}
            pressRow={() => open(notification)}
            showMore={() => offerSilence(notification)}
          />
        )}
        head={
          hasRows && !isTold ? (
            <View style={styles.head}>
              <Text style={[textStyles.small, styles.words]}>
                {Strings.notificationView_openNotify}
              </Text>
              <Button text={Strings.notificationView_enable} onPress={openSettings} />
            </View>
          ) : undefined
        }
        empty={
          <EmptyState
            picture="img_match_cat"
            title={Strings.notificationEmpty}
            action={{ text: Strings.createNewVoicePost, onPress: write }}
          />
        }
      />
    </SceneContainer>
  );
}

const { space, text } = getTheme();
const styles = StyleSheet.create({
  head: { gap: space.m, padding: space.l },
  words: { textAlign: 'center', color: text.normal },
});
