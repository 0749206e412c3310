import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { AppHint } from '@/ui/AppHint';
import { SceneContainer } from '@/ui/SceneContainer';
import { GuardianKnightPage, type KnightHint } from '../GuardianKnightPage';

const PAST = 20;
const HINT_MS = 2_000;

/** The knights of a streamer, now and before. */
export default function GuardianKnightUserListView({
  user,
  navigator,
}: ScreenProps<'views.GuardianKnightUserListView'>) {
  const [hint, setHint] = useState<KnightHint>();
  useEffect(() => navigator.setTitle(Strings.guardian_knight), [navigator]);
  useEffect(() => {
    if (!hint) return;
    const timer = setTimeout(() => setHint(undefined), HINT_MS);
    return () => clearTimeout(timer);
  }, [hint]);
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <GuardianKnightPage
          navigator={navigator}
          streamerId={user.id ?? ''}
          limit={PAST}
          handleShowAppHint={setHint}
        />
      </ScrollView>
      {hint && <AppHint title={hint.title} hintText={hint.text} />}
    </SceneContainer>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({ page: { flexGrow: 1, padding: space.l } });
