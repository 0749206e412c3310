/*
 * Shows a single switch for promotion notifications. The value is kept on the session's user, and
 * a copy in the component's state drives the switch.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import { Group } from '@/ui/Group';
import { ListRow } from '@/ui/ListRow';
import { SceneContainer } from '@/ui/SceneContainer';
import { Switch } from '@/ui/Switch';

/**
 * The stored setting is a string and says whether notifications are off, the reverse of the
 * switch.
 */
const DISABLED = 'true';

/** The notifications that the member wants, until the app is closed. */
export default function NotificationSettings() {
  useScreenTracking('NotificationSettings');
  // Without a user or a stored value this is not `'true'`, so the switch starts on.
  const [setting, setSetting] = useState(() => session.user?.getTemporaryNotificationsSetting());
  // Switching off passes `false`, which stores `'true'`. The state must be set as well, because
  // changing the user object doesn't draw the screen again.
  function change(isOn: boolean) {
    const next = String(!isOn);
    session.user?.setTemporaryNotificationsSetting(next);
    setSetting(next);
  }
  const label = Strings.notificationSettings_promotionNotification;
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <Group title={Strings.notificationSettings_fromOrlem}>
          <ListRow
            title={label}
            trailing={<Switch label={label} value={setting !== DISABLED} onValueChange={change} />}
          />
        </Group>
      </ScrollView>
    </SceneContainer>
  );
}

const styles = StyleSheet.create({ page: { padding: getTheme().space.l } });
