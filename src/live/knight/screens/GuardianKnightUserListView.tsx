/*
 * Wraps the knight page of one streamer in a scrolling screen and sets the screen's title. The
 * page reports hints upwards through `handleShowAppHint`, and this screen draws them.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { usePassing } from '@/core/usePassing';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { AppHint } from '@/ui/AppHint';
import { SceneContainer } from '@/ui/SceneContainer';
import { GuardianKnightPage, type KnightHint } from '../components/GuardianKnightPage';

const PAST = 20;

/** A streamer's present and former knights. */
export default function GuardianKnightUserListView({
  user,
  navigator,
}: ScreenProps<'views.GuardianKnightUserListView'>) {
  // The hint is held here and not in the page, so that it can be drawn outside the scroll view and
  // doesn't move with the content.
  const [hint, show] = usePassing<KnightHint>();
  useEffect(() => navigator.setTitle(Strings.guardian_knight), [navigator]);
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <GuardianKnightPage
          navigator={navigator}
          streamerId={user.id ?? ''}
          limit={PAST}
          handleShowAppHint={show}
        />
      </ScrollView>
      {hint && <AppHint title={hint.title} hintText={hint.text} />}
    </SceneContainer>
  );
}

const { space } = getTheme();
/**
 * `flexGrow` lets short content fill the whole height, while longer content still scrolls.
 */
const styles = StyleSheet.create({ page: { flexGrow: 1, padding: space.l } });
