/*
 * Lets the member choose the language of the forum's posts. The choice stays in local state: the
 * language screen hands it back through `update`, the row displays it, and the save action passes
 * it to `changeForumLanguage`. Cancelling only dismisses the page, and the choice goes with it.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { type LangData, LanguageListLoader } from '@/auth/languages/LanguageListLoader';
import { dismissModalDetect } from '@/core/navigation';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Group } from '@/ui/Group';
import { ListRow } from '@/ui/ListRow';
import { SceneContainer } from '@/ui/SceneContainer';
import { changeForumLanguage, useForumLanguage } from '../../state/forumLanguage';
import { useSaveCancelNavbar } from '../state/useSaveCancelNavbar';

/** The language of the forum's posts. Only "Done" saves it. */
export default function ForumlistFilter({ navigator }: { navigator: Navigator }) {
  useScreenTracking('ForumFilterView');
  const before = useForumLanguage();
  const [chosen, choose] = useState<number>();
  // The function makes one loader for the life of the page. A new one at each render would also
  // start the effect below again.
  const [loader] = useState(() => new LanguageListLoader());
  const [langData, setLangData] = useState<LangData>();
  useEffect(() => {
    void loader.fetchData().then((found) => setLangData(found.langData));
  }, [loader]);

  const close = () => dismissModalDetect(navigator);
  useSaveCancelNavbar(navigator, close, () => {
    close();
    // A choice equal to the present language changes nothing, so the lists are not reloaded for
    // it.
    if (chosen !== undefined && chosen !== before) changeForumLanguage(chosen);
  });

  // Gives a list in each case: a choice of 2 over 6 gives [2], no choice gives [6], and no known
  // language gives [].
  const languages = [chosen ?? before ?? []].flat();
  const openLanguages = () =>
    navigator.push({
      screen: 'views.LanguageView',
      title: Strings.choiceLanguage,
      passProps: {
        selectionType: 'single',
        viewFrom: 'forum',
        langData,
        languages,
        // The screen answers with a list even for a single choice. `Number` matters for the strict
        // comparison with `before`.
        update: ([language]) => choose(Number(language)),
      },
    });
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <Group hint={Strings.forumListView_selectLanguage}>
          <ListRow
            title={Strings.languageText}
            value={loader.languagesDisplay(languages)}
            onPress={openLanguages}
          />
        </Group>
      </ScrollView>
    </SceneContainer>
  );
}

const styles = StyleSheet.create({ page: { padding: getTheme().space.l } });
