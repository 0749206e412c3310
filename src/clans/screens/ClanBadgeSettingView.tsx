/*
 * Shows the badge's name, the week's activity, and a table with an explanation of the levels. Name
 * and amount come from the shared clan state. A tap on the name starts a chain: check the role,
 * ask for a text, check its length, and only then send it to the service through run.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { determinePictureToUse } from '@/core/session/languages';
import { getTheme, ww } from '@/core/Theme';
import { figureText } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { LONGEST_BADGE, SHORTEST_BADGE } from '@/models/lengths';
import type { ScreenProps } from '@/platform/navigator/types';
import { ImageAssets } from '@/ui/images';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { useTell } from '@/ui/useTell';
import { Fact, Written } from '../components/Fact';
import { askForName } from '../state/askForName';
import { isPresident } from '../state/clanRules';
import { nameBadge } from '../state/lead';
import { useClan } from '../state/ownClan';
import { useClanChange } from '../state/useClanChange';

/** The badge of the clan's members, and how badges are earned. Only the leader can name it. */
export default function ClanBadgeSettingView({
  navigator,
}: ScreenProps<'views.ClanBadgeSettingView'>) {
  const { clan, weekActivityAmount } = useClan();
  const { tell, hint } = useTell();
  const { run } = useClanChange(tell);
  // With || an empty text in the group badge also falls back to badgeText. If that is empty too,
  // Written shows its hint.
  const name = clan?.skinInfo?.group_badge?.text || clan?.badgeText;

  function rename() {
    // The row can be tapped by everybody, so the role is checked here and the others learn why
    // nothing opens.
    if (!isPresident()) return tell(Strings.clanBadgeHintByRole);
    // The upper limit goes along with the question, while the lower one is checked on the answer.
    // Were the shortest 2, "A" would bring the hint and "AB" would be sent. length counts UTF-16
    // units, so many an emoji counts as 2.
    const { clanBadgeEditTitle: header, clanBadgeEditDesc: description } = Strings;
    askForName(navigator, { header, description, longest: LONGEST_BADGE }, (text) => {
      if (text.length < SHORTEST_BADGE) tell(Strings.clanBadgeHintByLength);
      else void run(() => nameBadge(text));
    });
  }
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <Fact title={Strings.clanBadgeName} onPress={rename}>
          <Written text={name} hint={Strings.clanBadgeNamePlaceholder} />
        </Fact>
        <Fact title={Strings.clanBadgeLevel}>
          <View style={styles.activity}>
            <Image aria-hidden source={ImageAssets.clan_fill_fire} style={styles.fire} />
            <Text style={[textStyles.large, styles.amount]}>{figureText(weekActivityAmount)}</Text>
          </View>
          <Text style={textStyles.small}>{Strings.clanTabActivityWeek}</Text>
        </Fact>
        <Image
          aria-hidden
          source={ImageAssets[determinePictureToUse('clan_badge_table')]}
          resizeMode="contain"
          style={styles.table}
        />
        <Text role="heading" style={textStyles.strong}>
          {Strings.clanBadgeLevelDesc}
        </Text>
        <Text style={textStyles.body}>{Strings.clanBadgeLevelDetail}</Text>
      </ScrollView>
      {hint}
    </SceneContainer>
  );
}

const { space, olGreen } = getTheme();
/**
 * The page's padding is taken off on both sides. Worked out once, when the module loads.
 */
const WIDTH = ww - 2 * space.l;
/**
 * The table's height follows from its width at 537 to 360: a WIDTH of 360 gives 537, one of 300
 * gives 447.5. contain keeps a picture of other proportions undistorted, with a margin.
 */
const styles = StyleSheet.create({
  page: { gap: space.l, padding: space.l },
  activity: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  fire: { width: 20, height: 20 },
  amount: { color: olGreen },
  table: { width: WIDTH, height: (WIDTH * 537) / 360 },
});
