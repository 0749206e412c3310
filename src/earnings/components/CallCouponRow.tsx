/*
 * Draws one call coupon with its minutes, its expiry and its state. Whether it is used or expired
 * is worked out from the coupon's own fields each time the row is drawn.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { momentText } from '@/core/time/dates';
import { serviceNow } from '@/core/time/serviceClock';
import { Strings } from '@/i18n/Strings';
import type { CallCoupon } from '@/models/user/MemberCoupons';
import { Icon } from '@/ui/Icon';
import { textStyles } from '@/ui/textStyles';

const { formatString } = Strings;

/** A call that is paid for. Used and expired ones are dimmed. */
export function CallCouponRow({ coupon }: { coupon: CallCoupon }) {
  const { minutes = 0, expires_at, redeemed_at, redeemed_at_user_id } = coupon;
  // Either mark is enough, the time of redemption or the member it was redeemed for.
  const isRedeemed = Boolean(redeemed_at || redeemed_at_user_id);
  // The very moment of expiry already counts as expired. There is no timer here, so a row on the
  // screen changes only when it is drawn again. A date that cannot be parsed gives NaN, and the
  // comparison is then false.
  const isExpired = serviceNow() >= Date.parse(expires_at);
  // The two states do not exclude each other: a redeemed coupon whose date has passed shows both
  // labels.
  const isOver = isRedeemed || isExpired;
  return (
    <View style={styles.row}>
      <View style={[styles.sign, isOver && styles.over]}>
        <Icon name="icon_call" size={33} color={surface.ground} />
      </View>
      <View style={styles.texts}>
        <Text style={[textStyles.strong, isOver && styles.quiet]}>
          {formatString(Strings.angelCouponView_couponDesc, minutes)}
        </Text>
        <Text style={textStyles.small}>
          {formatString(Strings.angelCouponView_couponExpires, momentText(expires_at))}
        </Text>
        {isRedeemed && <Text style={styles.state}>{Strings.angelCouponView_couponRedeemed}</Text>}
        {isExpired && <Text style={styles.state}>{Strings.angelCouponView_couponExpired}</Text>}
      </View>
    </View>
  );
}

const { surface, space, radius, text, type } = getTheme();
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  over: { opacity: 0.4 },
  quiet: { color: text.quiet },
  sign: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.l,
    backgroundColor: '#FFF0C2',
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
  state: { color: text.danger, fontSize: type.small, fontWeight: '700' },
});
