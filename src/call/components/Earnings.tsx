/*
 * Shows a host what the call earns and how long the caller can go on paying, all taken from the
 * call's bill. Top hosts get one line with the earning and the caller's remaining coins, while
 * other hosts get a chip with the number and, below it, the remaining minutes.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { couponPays } from '../state/billing';
import type { Call } from '../state/call';
import { remainingMinutes } from '../state/wording';

/** For hosts: the call's earnings, and how long the caller can still pay. */
export function Earnings({ call }: { call: Call }) {
  const me = useUser();
  const { earning, otherCoin } = call.bill;
  // Compared with undefined because 0 is a known earning: a top host then sees 0 with the sad
  // face, not the notice that charging starts after five seconds.
  const isKnown = earning !== undefined;
  // While the earning is unknown, the chip shows 0 and the time shows dashes. The time goes away
  // when the call is over, but the chip stays with the final number.
  return (
    <View style={styles.block}>
      {couponPays(call.bill) && (
        <Text style={textStyles.small}>{Strings.couponBadge_isUsingCoupon}</Text>
      )}
      {me?.isSuperAngel ? (
        // All top hosts read Chinese.
        <Text style={[textStyles.strong, styles.log]}>
          {isKnown
            ? `${earning > 0 ? '🔥' : '😥'} 收入: ${earning}, 對方還剩: ${otherCoin ?? 0}`
            : '通話超過五秒會開始扣點'}
        </Text>
      ) : (
        <>
          <View style={styles.chip}>
            <Image source={ImageAssets.img_icon_mint} style={styles.mint} />
            <Text style={textStyles.strong}>{earning ?? 0}</Text>
          </View>
          {!call.isOver && (
            <Text style={[textStyles.small, styles.chip]}>
              {isKnown
                ? Strings.formatString(Strings.callingView_angelRemainTime, remainingMinutes(call))
                : '--:--'}
            </Text>
          )}
        </>
      )}
    </View>
  );
}

const { space, radius, olGreen } = getTheme();
/**
 * `chip` styles both the earning and the remaining time, so a change to it alters both.
 */
const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: space.xs },
  log: { color: olGreen },
  chip: {
    overflow: 'hidden',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.m,
    borderRadius: radius.round,
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  mint: { width: 16, height: 16 },
});
