/*
 * Draws a list of languages with a check mark on the chosen ones and reports a new choice at the
 * press itself. The host's `languages` seed a local state, and from then on a press changes that
 * state and calls `update`. Ids are compared as strings, while `update` gets the id in its own
 * type.
 */
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { CheckRow } from '@/ui/CheckRow';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import type { LangData, Language, LanguageId } from '../LanguageListLoader';
import { languages as builtIn } from '../selectableLanguages';

export interface LanguagePickerProps {
  /** The choice so far. */
  languages?: readonly LanguageId[];
  /** The languages on offer; without them, all that the app knows. */
  langData?: LangData;
  selectionType?: 'single';
  /** Told after every press. There is nothing else to confirm. */
  update: (languages: LanguageId[]) => void;
  viewFrom?: 'forum';
}

/**
 * Falls back to `value` when `lang_id` is missing, zero or empty. With `lang_id` 0 and `value` 7
 * the id is 7; with `lang_id` 0 and no `value` it stays 0.
 */
const idOf = ({ lang_id, value }: Language): LanguageId => lang_id || (value ?? lang_id ?? '');

const nameOf = ({ localized_name, type }: Language) =>
  localized_name ?? Strings[`lang${type ?? ''}`] ?? '';

/** Lets the member choose a language. A host that draws it by itself gives no navigator. */
export default function LanguageView({
  navigator,
  languages = [],
  langData,
  update,
  viewFrom,
}: LanguagePickerProps & { navigator?: Navigator }) {
  useScreenTracking('LanguageView');
  // Read on the first render only, so a later change of the `languages` prop does not move the
  // marks.
  const [chosen, choose] = useState(languages.map(String));
  // An empty list from the host stays empty; the built-in one steps in only when there is none.
  const offered: readonly Language[] = langData?.languages ?? builtIn;
  useEffect(() => navigator?.setTitle(Strings.choiceLanguage), [navigator]);

  return (
    <SceneContainer>
      <FlatList
        data={offered}
        keyExtractor={(language) => String(idOf(language))}
        extraData={chosen}
        initialNumToRender={16}
        ListHeaderComponent={
          <Text style={[textStyles.small, styles.header]}>
            {viewFrom === 'forum'
              ? Strings.forumListView_selectLanguage
              : Strings.languageView_listViewHeaderTitle}
          </Text>
        }
        ListFooterComponent={<View style={styles.footer} />}
        renderItem={({ item }) => {
          const id = idOf(item);
          return (
            <CheckRow
              title={nameOf(item)}
              isChosen={chosen.includes(String(id))}
              onPress={() => {
                // Replaces the whole choice, so several languages marked at the start shrink to
                // one with the first press.
                choose([String(id)]);
                update([id]);
              }}
            />
          );
        }}
      />
    </SceneContainer>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  header: { padding: space.l },
  footer: { height: 56 },
});
