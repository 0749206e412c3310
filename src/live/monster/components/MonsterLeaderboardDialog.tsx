/*
 * Opens a dialog with the results of a fight: up to three lists of names and a line of terms below
 * them. The report arrives complete, so nothing is loaded here. With an address in the report, a
 * part of the terms becomes a link that closes the dialog and opens the page in the browser view.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme, hh } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { openDialog } from '@/ui/dialogs/catalog/openDialog';
import { textStyles } from '@/ui/textStyles';
import type { MonsterReport } from '../state/report';

interface RankingProps {
  ranking: MonsterReport['ranking'];
  /**
   * Counting starts at 1: the name Ann at index 0 is shown as "1.Ann".
   */
  isNumbered?: boolean;
  /** Highlights the first one. */
  hasWinner?: boolean;
}

/** May be empty, without helpers. */
const Ranking = ({ ranking, isNumbered = false, hasWinner = false }: RankingProps) =>
  ranking.names.length > 0 && (
    <View>
      {ranking.title && <Text style={[textStyles.strong, styles.text]}>{ranking.title}</Text>}
      {ranking.names.map((name, place) => (
        <Text
          // biome-ignore lint/suspicious/noArrayIndexKey: two members can have one name
          key={place}
          numberOfLines={1}
          style={[textStyles.body, styles.text, hasWinner && place === 0 && styles.winner]}
        >
          {isNumbered ? `${place + 1}.${name}` : name}
        </Text>
      ))}
    </View>
  );

/** The ranking of the monster's fighters. */
export const MonsterLeaderboardDialog = {
  show(navigator: Navigator, { title, ranking, contribute, room, url }: MonsterReport) {
    // `openPage` needs this dialog, but runs only on a press, when the constant has long been set.
    const dialog = openDialog(navigator, {
      name: '',
      title,
      // Each list vanishes by itself when it has no names. The winner's colour goes only to the
      // first name of the first list, and the room's list has no numbers.
      messageLayout: () => (
        <ScrollView style={styles.list} contentContainerStyle={styles.content}>
          <Ranking ranking={ranking} isNumbered hasWinner />
          <Ranking ranking={contribute} isNumbered />
          <Ranking ranking={room} />
          <Text style={[textStyles.small, styles.text]}>
            {Strings.monster_leaderboard_terms1}
            {url ? (
              <Text role="link" style={styles.link} onPress={() => openPage(url)}>
                {Strings.monster_leaderboard_terms2}
              </Text>
            ) : (
              Strings.monster_leaderboard_terms2
            )}{' '}
            {Strings.monster_leaderboard_terms3}
          </Text>
        </ScrollView>
      ),
      singleAction: { text: Strings.ok },
    });
    // Being a function declaration, it is already known to the layout above. The dialog is
    // dismissed before the push, so it isn't left open when the page comes.
    function openPage(address: string) {
      dialog.dismiss();
      navigator.push({ screen: 'views.BrowserView', passProps: { url: address } });
    }
    return dialog;
  },
};

const { space, linkBlue } = getTheme();
/**
 * The list is as high as its contents up to half of `hh` and scrolls beyond that. At the bottom of
 * the content the larger `paddingBottom` wins over `paddingVertical`.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, maxHeight: hh / 2 },
  content: {
    gap: space.l,
    paddingVertical: space.s,
    paddingBottom: space.xl,
    paddingHorizontal: space.xl,
  },
  text: { textAlign: 'center' },
  winner: { fontWeight: '700', color: '#FFB600' },
  link: { color: linkBlue, textDecorationLine: 'underline' },
});
