/*
 * Draws the member's plan and balances on their own page, and starts the ways to upgrade or buy
 * more. The user decides which parts appear, while the navigator and `whileBusy` come from the
 * page's context, so this must be rendered inside that page. Purchases and waves run through
 * `whileBusy`; the list of top-ups and the comparison of memberships open directly.
 */
import { StyleSheet, Text, View } from 'react-native';
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { planName } from '@/core/planName';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { PurchaseController } from '@/purchase/PurchaseController';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { textStyles } from '@/ui/textStyles';
import { useOwnPage } from '../state/OwnPage';
import { nextPlan, openPlan, openWaves, wavesAction } from '../state/plans';
import { useBalances } from '../state/useBalances';
import { Balance } from './Balance';
import { chooseMembership } from './MoreMembershipInfo';
import { Rewards } from './Rewards';

/** The member's balances, with the ways to get more. */
export function Overview() {
  const { navigator, whileBusy } = useOwnPage();
  const me = useUser();
  // Waves need both the member's own flag and the star tab. The result also tells the cans whether
  // they stand alone in their row. `Boolean` turns the undefined of a missing user into false.
  const hasWaves = Boolean(me?.starLikeEnabled && UserTabs.isStarTabExist());
  // Has to stay above the early return, since React needs the same hooks in the same order on each
  // render. That is why `hasWaves` must cope with a missing user.
  const catnips = useBalances(hasWaves);
  if (!me) return null;
  // Nothing here hides the upgrade button, 'choice' lets the member compare first, and another
  // value is itself the plan to open.
  const next = nextPlan(me);
  // When false, the amount is shown as ∞ and the buy action is left out, but pressing the balance
  // still opens the top-ups. When true, a missing `coin` counts as 0.
  const buysCans = me.isCoinPurchaseVisible();

  // The comparison opens outside `whileBusy`, so the page isn't blocked while the member makes up
  // their mind. The blocking starts once a plan is picked.
  const upgrade = () => {
    if (next === 'choice')
      chooseMembership(navigator, (plan) => whileBusy(() => openPlan(navigator, plan)));
    else if (next) whileBusy(() => openPlan(navigator, next));
  };
  const openTopUps = () =>
    navigator.push({
      screen: 'views.ToppedUpRecordsView',
      title: Strings.latestToppedUpRecordsView_title,
    });

  return (
    <View style={styles.overview}>
      <View style={styles.plan}>
        <View style={styles.planName}>
          <Text style={textStyles.small}>{Strings.overviewUserType}</Text>
          <Text style={textStyles.large}>{planName(me.membership)}</Text>
        </View>
        {next && <LinearGradientButton text={Strings.overviewUpgradeToQuenby} action={upgrade} />}
      </View>
      <View style={styles.balances}>
        <Balance
          name={Strings.overviewCans}
          amount={buysCans ? (me.coin ?? 0) : '∞'}
          onPress={openTopUps}
          isAlone={!hasWaves}
          action={
            buysCans
              ? {
                  text: Strings.overviewBuy,
                  onPress: () => whileBusy(() => new PurchaseController(navigator).showCoin()),
                }
              : undefined
          }
        />
        {hasWaves && (
          <Balance
            name={Strings.overview_wave}
            amount={me.likesCount}
            action={{
              text: wavesAction(me),
              onPress: () => whileBusy(() => openWaves(navigator, me)),
            }}
          />
        )}
      </View>
      <View style={styles.balances}>
        {me.pearlEnabledConfig?.enabled && (
          <Balance name={Strings.overviewPearl} amount={me.pearl ?? 0} />
        )}
        <Balance name={Strings.profileCatnip} amount={catnips} />
      </View>
      <Rewards me={me} />
    </View>
  );
}

const { surface, space, radius } = getTheme();
const styles = StyleSheet.create({
  overview: { gap: space.m },
  plan: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  planName: { flex: 1, alignItems: 'flex-start' },
  balances: { flexDirection: 'row', gap: space.m },
});
