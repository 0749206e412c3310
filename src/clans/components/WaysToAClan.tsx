/*
 * Draws four ways on, side by side: the rankings, the search, founding a clan, and the guide.
 * Founding is the only one with a condition, the user's level, and tells the user if it isn't met.
 * Each Way is a picture on a coloured ground with its text below.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { ImageAssets, type PictureName } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { FOUNDING_LEVEL } from '../state/clanRules';
import { openGuide, openRankings } from '../state/waysOn';
import type { ClanTabProps } from './OwnClan';

/** The four options of a member without a clan. */
export function WaysToAClan({ navigator, tell }: ClanTabProps) {
  // The screen opens without the navigation bar, and viewFrom tells it where it was opened.
  const search = () =>
    navigator.push({
      screen: 'views.SearchKeywordView',
      passProps: { viewFrom: 'clan' },
      navigatorStyle: { navBarHidden: true },
    });
  function found() {
    // Read at the tap, so the level of that moment counts. No user or no level counts as 0. Were
    // the threshold 10, level 9 would get the hint and level 10 the next screen.
    if ((session.user?.gLevel ?? 0) < FOUNDING_LEVEL) {
      return tell(Strings.createFamilyUserLevelThreshold, 'icon_alert');
    }
    navigator.push({ screen: 'views.ClanCreateView', title: Strings.clanViewCreate });
  }
  return (
    <View style={styles.ways}>
      <Way
        sign="icon_ranking"
        text={Strings.leaderboardView_ranking}
        onPress={() => openRankings(navigator)}
      />
      <Way sign="clan_search" text={Strings.clanViewSearch} onPress={search} />
      <Way sign="clan_create" text={Strings.clanViewCreate} onPress={found} />
      <Way sign="clan_guide" text={Strings.clanViewDesc} onPress={() => openGuide(navigator)} />
    </View>
  );
}

interface WayProps {
  /**
   * One picture name is ruled out by the type, so passing it fails at compile time.
   */
  sign: Exclude<PictureName, 'hello_sent'>;
  text: string;
  onPress: () => void;
}

const Way = ({ sign, text, onPress }: WayProps) => (
  <Tappable aria-label={text} onPress={onPress} style={styles.way}>
    <View style={styles.ground}>
      <Image source={ImageAssets[sign]} style={styles.sign} />
    </View>
    <Text numberOfLines={2} style={[textStyles.caption, styles.text]}>
      {text}
    </Text>
  </Tappable>
);

/**
 * Renamed to colours because Way has a prop called text.
 */
const { space, surface, radius, text: colours } = getTheme();
/**
 * flex: 1 gives the four ways equal widths, whatever the length of their texts.
 */
const styles = StyleSheet.create({
  ways: { flexDirection: 'row', gap: space.s, padding: space.l },
  way: { flex: 1, alignItems: 'center', gap: space.xs },
  ground: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.l,
    backgroundColor: surface.fill,
  },
  sign: { width: 32, height: 32 },
  text: { color: colours.normal, textAlign: 'center' },
});
