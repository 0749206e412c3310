/*
 * Keeps the description as a draft while the member types and hands it to the opener's
 * `updateClanDesc` on unmount, even if nothing has changed.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { IntroTextInput } from '@/profile/edit/IntroTextInput';
import { SceneContainer } from '@/ui/SceneContainer';

/** Edits a clan's description. Leaving the screen saves. */
export default function ClanManageEditIntro({
  intro = '',
  updateClanDesc,
}: ScreenProps<'views.ClanManageEditIntro'>) {
  const [text, setText] = useState(intro);
  const save = useEffectEvent(() => updateClanDesc(text));
  // The empty dependency list ties the cleanup to the unmount, and the effect event gives it the
  // latest `text` instead of that of the first render.
  useEffect(() => () => save(), []);
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <IntroTextInput
          label={Strings.clanTabDesc}
          placeholder={Strings.createFamilyEnterDesc}
          intro={text}
          onIntroChange={setText}
        />
      </ScrollView>
    </SceneContainer>
  );
}

const styles = StyleSheet.create({ page: { padding: getTheme().space.l } });
