/*
 * Draws a clan as a row: its face, its name with badges, the leader, the description and the
 * members out of the limit. A tap pushes the detail screen with no more than the clan's id, so
 * that screen has to find the rest itself.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { figureText } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { Clan } from '@/models/Clan';
import type { Navigator } from '@/platform/navigator/types';
import { Row } from '@/ui/Row';
import { textStyles } from '@/ui/textStyles';
import { ClanBadges } from './ClanBadges';
import { ClanFace } from './ClanFace';

interface SuggestedClanProps {
  /**
   * Without an ownerName the leader's line ends after the colon instead of reading "undefined".
   */
  clan: Clan;
  navigator: Navigator;
}

/** A clan that one could join. */
export const SuggestedClan = ({ clan, navigator }: SuggestedClanProps) => (
  <Row
    onPress={() =>
      navigator.push({ screen: 'views.ClanDetailView', passProps: { clanId: clan.id } })
    }
    style={styles.row}
  >
    <ClanFace clan={clan} size={56} />
    <View style={styles.texts}>
      <View style={styles.name}>
        <Text numberOfLines={1} style={[textStyles.strong, styles.words]}>
          {clan.name}
        </Text>
        <ClanBadges clan={clan} />
      </View>
      <Text numberOfLines={1} style={textStyles.caption}>
        {`${Strings.clanViewLeader}: ${clan.ownerName ?? ''}`}
      </Text>
      <Text numberOfLines={2} style={textStyles.small}>
        {clan.description}
      </Text>
    </View>
    <Text
      style={textStyles.small}
    >{`${figureText(clan.membersCount)}/${figureText(clan.membersLimit)}`}</Text>
  </Row>
);

const { space } = getTheme();
/**
 * The texts take the width between face and count, so long ones are cut and the count stays in
 * view. ClanSuggestions reckons with 104 for each row, so keep that in mind when changing line
 * limits or padding.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'flex-start', paddingVertical: space.m },
  texts: { flex: 1, gap: 2 },
  // The badges wrap below a long name.
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.xs },
  words: { flexShrink: 1 },
});
