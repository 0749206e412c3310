/*
 * Shows a plan with its free days as one large button, under a timer if the user's limited sale is
 * to be shown. The price and plan name are put together once. isCurrentVeriosnAwesome then decides
 * whether they stand in a line of their own above the free days or the price is worked into the
 * hint below them.
 */
import { StyleSheet, Text } from 'react-native';
import { isCurrentVeriosnAwesome } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { LimitedSellTimer } from '../../LimitedSellTimer';
import type { PlanDisplayItem } from '../../state/PurchaseItemFormatter';

interface TrialCardProps {
  row: PlanDisplayItem;
  onPress: () => void;
}

/** A plan with free days, and its price after them. */
export function TrialCard({ row, onPress }: TrialCardProps) {
  // Used in one of two places: after the plan name when isAwesome is true, else inside
  // freeTrialiOSHint.
  const price = `${row.total_price}/${row.unit}`;
  const plan = row.item.isJapanCurrency ? Strings.membershipInJapan : row.desc;
  const isAwesome = isCurrentVeriosnAwesome();
  // useUser is a hook, so it has to stay the first operand here: behind a condition it could be
  // skipped on some renders and break the order of hooks.
  return (
    <>
      {useUser()?.shouldShowLimitedSell() && <LimitedSellTimer showTimerOnly />}
      <Tappable onPress={onPress} style={styles.card}>
        {isAwesome && <Text style={[textStyles.small, styles.text]}>{`${plan} ${price}`}</Text>}
        <Text style={[textStyles.large, styles.text, styles.days]}>
          {Strings.formatString(Strings.freeTrial, row.item.freeDays)}
        </Text>
        <Text style={[textStyles.small, styles.text]}>
          {isAwesome
            ? Strings.freeTrialAwesomeHint
            : Strings.formatString(Strings.freeTrialiOSHint, price)}
        </Text>
      </Tappable>
    </>
  );
}

const { olBlue, surface, radius, space } = getTheme();
const styles = StyleSheet.create({
  card: {
    gap: space.xs,
    padding: space.l,
    borderWidth: 2,
    borderColor: olBlue,
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  text: { textAlign: 'center' },
  days: { color: olBlue },
});
