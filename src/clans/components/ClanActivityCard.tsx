/*
 * Shows a clan's activity for the week and in all, beside a button to raise its level.
 * `isReadyToRise` picks the button: the quiet one only tells that the activity is not enough yet,
 * the gradient one starts the raise for the leader and tells everybody else that only the leader
 * can. The raise runs through `useClanChange`, whose busy flag disables the button meanwhile.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { figureText } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { Clan } from '@/models/Clan';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { ImageAssets } from '@/ui/images';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { centred, textStyles } from '@/ui/textStyles';
import type { Tell } from '@/ui/useTell';
import { isPresident, isReadyToRise } from '../state/clanRules';
import { raiseClan } from '../state/lead';
import { useClan } from '../state/ownClan';
import { useClanChange } from '../state/useClanChange';

/** The members' activity for the clan. With enough of it the leader can raise the clan's level. */
export function ClanActivityCard({ clan, tell }: { clan: Clan; tell: Tell }) {
  // The amount from `useClan` comes first, and the clan's own stands in only while that is
  // undefined. So undefined and 300 show 300, but 0 and 300 show 0.
  const { weekActivityAmount, allActivityAmount = clan.activityAmount } = useClan();
  const { isBusy, run } = useClanChange(tell);

  const raise = () =>
    run(async () => {
      // Without a raise `run` gets false, and the success below is not told.
      if (!(await raiseClan(clan))) return false;
      tell(Strings.clanUpgradeSuccess, 'icon_success');
      return true;
    });
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text role="heading" style={[textStyles.strong, styles.title]}>
          {Strings.clanTabActivity}
        </Text>
        {isReadyToRise(clan, allActivityAmount) ? (
          <LinearGradientButton
            // A new button for each level, since each has its own price.
            key={clan.levelSkinInfo?.level}
            text={Strings.clanUpgrade}
            disabled={isBusy}
            action={() => (isPresident() ? void raise() : tell(Strings.clanUpgradeOnlyLeader))}
          />
        ) : (
          <Button
            tone="quiet"
            text={Strings.clanUpgrade}
            textStyle={styles.early}
            onPress={() => tell(Strings.clanUpgradeNotReach)}
          />
        )}
      </View>
      <View style={styles.amounts}>
        <Activity amount={weekActivityAmount} label={Strings.clanTabActivityWeek} />
        <Activity amount={allActivityAmount} label={Strings.clanTabActivityAll} />
      </View>
    </Card>
  );
}

/**
 * The figure may be undefined and goes to `figureText` as it is, so the label keeps its place
 * either way.
 */
const Activity = ({ amount, label }: { amount?: number; label: string }) => (
  <View style={styles.activity}>
    <View style={styles.amount}>
      <Image aria-hidden source={ImageAssets.clan_fill_fire} style={styles.fire} />
      <Text style={textStyles.large}>{figureText(amount)}</Text>
    </View>
    <Text style={[textStyles.small, styles.label]}>{label}</Text>
  </View>
);

const { space, text } = getTheme();
/**
 * Made once as the module loads. `Activity` above can use it because its body runs only on render,
 * when this is already set.
 */
const styles = StyleSheet.create({
  card: { gap: space.m },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  title: { flex: 1 },
  early: { color: text.quiet },
  amounts: { flexDirection: 'row', gap: space.m },
  activity: { flex: 1, alignItems: 'center' },
  amount: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  label: centred,
  fire: { width: 20, height: 20 },
});
