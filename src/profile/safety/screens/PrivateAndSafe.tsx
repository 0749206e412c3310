/*
 * Builds a settings page of grouped rows: the safe-mode switch, links to two block lists, a row
 * for administrators, and logout and deletion. The signed-in user decides what the switch shows
 * and whether the administrators' row is there. Changes to the account go through functions handed
 * in as props, so the page itself sends nothing. Rows that lead on push a screen with the
 * navigator.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps, ViewName } from '@/platform/navigator/types';
import { Group } from '@/ui/Group';
import { ListRow } from '@/ui/ListRow';
import { SceneContainer } from '@/ui/SceneContainer';
import { Switch } from '@/ui/Switch';
import { useOptimistic } from '@/ui/useOptimistic';
import { showAdminActionSheet } from '../state/showAdminActionSheet';

/** Privacy, blocked members, logout and deletion. */
export default function PrivateAndSafe({
  navigator,
  setSafeMode,
  logout,
  deleteAccount,
}: ScreenProps<'views.PrivateAndSafe'>) {
  useScreenTracking('PrivateAndSafe');
  const me = useUser();
  // A missing user or an unset field counts as off, so the switch gets a definite state from the
  // first render. The hook stands between the user's value and the setter: the switch shows
  // `shown` and stays disabled while `isSaving`, which keeps a second change from starting during
  // the first.
  const safeMode = useOptimistic(Boolean(me?.safeMode), setSafeMode);
  // One title serves both the row and the screen that it pushes, so the two cannot differ.
  const leadTo = (screen: ViewName, title: string) => (
    <ListRow title={title} onPress={() => navigator.push({ screen, title })} />
  );
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <Group title={Strings.partyView_navTitle} hint={Strings.starPersonalView_safeModeHint}>
          <ListRow
            title={Strings.starPersonalView_safeMode}
            trailing={
              <Switch
                label={Strings.starPersonalView_safeMode}
                value={safeMode.shown}
                disabled={safeMode.isSaving}
                onValueChange={(value) => void safeMode.change(value)}
              />
            }
          />
        </Group>
        <Group title={Strings.mainViewTitleForum} hint={Strings.starPersonalView_blockHint}>
          {leadTo('views.BlockList', Strings.privateAndSafe_blockList)}
        </Group>
        <Group title={Strings.liveStream} hint={Strings.liveStream_blockHint}>
          {leadTo('views.LiveStreamCommentBlockList', Strings.liveStream_blockList)}
        </Group>
        {me?.isAdmin && (
          <Group>
            <ListRow
              title={Strings.privateAndSafe_adminOption}
              onPress={() => showAdminActionSheet(navigator)}
            />
          </Group>
        )}
        <Group title={Strings.account}>
          <ListRow title={Strings.logout} trailing={null} onPress={logout} />
          <ListRow danger title={Strings.deleteAccount} onPress={deleteAccount} />
        </Group>
      </ScrollView>
    </SceneContainer>
  );
}

/**
 * The theme is read once, when the module loads. The component uses `styles` only when it renders,
 * so they may stand below it.
 */
const { space } = getTheme();
const styles = StyleSheet.create({
  page: { gap: space.xl, padding: space.l, paddingBottom: space.xxl },
});
