/*
 * Fills the space below the search field before anything is typed. Members with the popular list
 * enabled and a Chinese language see streamers to follow; others see their earlier searches, or an
 * empty state with the field's label if there are none. A press on an earlier search hands the
 * word back through `choose`.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { isZHLanguage } from '@/core/session/languages';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { Icon } from '@/ui/Icon';
import { Row } from '@/ui/Row';
import { textStyles } from '@/ui/textStyles';
import { ListTitle } from '../../components/ListTitle';
import { StreamerList } from '../../components/StreamerList';

interface BeginningProps {
  navigator: Navigator;
  /** The field's purpose. */
  label: string;
  /** Earlier searches. */
  words: readonly string[];
  choose: (word: string) => void;
}

/** Stands below the field while it is empty. */
export function Beginning({ navigator, label, words, choose }: BeginningProps) {
  // Without a user this is undefined and counts as no, so the earlier searches are shown.
  const hasPopular = useUser()?.enabledRecommendedStreamersOnSearchBar?.enabled && isZHLanguage();
  if (hasPopular)
    return (
      <StreamerList
        navigator={navigator}
        head={<ListTitle text={Strings.searchKeywordView_popularStreamers} />}
      />
    );
  if (words.length === 0) return <EmptyState picture="img_match_cat" title={label} />;
  // With `handled`, a tap on a word counts at once while the keyboard is open. By default the
  // first tap would just close the keyboard. The words serve as keys, so they must not repeat.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.words}>
      <ListTitle text={Strings.searchKeywordView_searchRecord} />
      {words.map((word) => (
        <Row key={word} onPress={() => choose(word)}>
          <Icon name="icon_history" size={20} color={text.quiet} />
          <Text numberOfLines={1} style={[textStyles.body, styles.word]}>
            {word}
          </Text>
        </Row>
      ))}
    </ScrollView>
  );
}

const { space, text } = getTheme();
/**
 * `flexShrink` lets a long word give way beside its icon and be cut to one line.
 */
const styles = StyleSheet.create({ words: { paddingVertical: space.s }, word: { flexShrink: 1 } });
