/*
 * Builds the block above the call's buttons from one call: status text, running time and, in a
 * paid call, the lines about money. A host sees the earnings. The price per minute shows only in
 * the first status and when the other member is a host, and the costs show for a chargeable call
 * until it is over. `CallingViewDisplay` draws it through `timed`, which is how the time and
 * earnings keep moving.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme, isSmallScreen } from '@/core/Theme';
import { perMinute } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { isOnVideo } from '@/models/RoomCall';
import { StatusText } from '@/platform/spoken';
import { Icon } from '@/ui/Icon';
import { textStyles } from '@/ui/textStyles';
import { RunningTime } from '../stage/RunningTime';
import { couponPays, minutePrice } from '../state/billing';
import { CallStatus } from '../state/CallStatus';
import { type Call, isProCall } from '../state/call';
import { statusText } from '../state/wording';
import { Earnings } from './Earnings';

/** The call's status, time, and costs or earnings. */
export function Standing({ call }: { call: Call }) {
  const { status, roomCall, callTime, terms } = call;
  const isPro = isProCall(call);
  const text = statusText(call);
  const isOnCall = status === CallStatus.OnCall;
  // The time is compared with undefined, so a call at 0 seconds already shows it. On a small
  // screen the warning about hanging up shows while the call rings but makes room during the talk.
  return (
    <View style={styles.block}>
      {text !== '' && <StatusText style={[textStyles.large, styles.text]}>{text}</StatusText>}
      {callTime !== undefined && <RunningTime seconds={callTime} />}
      {isPro && terms.isHost && <Earnings call={call} />}
      {isPro && status === CallStatus.Initial && roomCall?.other?.isAngel && (
        <View style={styles.price}>
          <Text style={textStyles.small}>
            {isOnVideo(roomCall) ? Strings.callingview_videoCall : Strings.callingView_selectedCall}
          </Text>
          <Icon name="icon_can" size={12} />
          <Text style={textStyles.small}>{perMinute(minutePrice(roomCall))}</Text>
        </View>
      )}
      {isPro && roomCall?.isProChareable && !call.isOver && (
        <>
          <Text style={[textStyles.small, styles.text]}>{costs(call)}</Text>
          {!roomCall.isPro && !(isOnCall && isSmallScreen()) && (
            <Text style={[textStyles.caption, styles.text, styles.warning]}>
              {Strings.starHangUpHint}
            </Text>
          )}
        </>
      )}
    </View>
  );
}

/** The call's costs or earnings in words. */
function costs({ roomCall, bill }: Call): string {
  // The order matters: a member whose side is `isPro` gets cans, so neither coupon nor price is
  // mentioned, and a coupon in use hides the price because it pays instead.
  if (roomCall?.isPro) return Strings.callingGetCans;
  if (couponPays(bill)) return Strings.couponBadge_isUsingCoupon;
  return Strings.formatString(Strings.callingPayCans, roomCall?.call?.price ?? 0);
}

const { space, radius } = getTheme();
/**
 * The block's least height keeps the buttons below from moving as long as its lines need less than
 * that.
 */
const styles = StyleSheet.create({
  block: { minHeight: 68, alignItems: 'center', gap: space.xs, paddingHorizontal: space.xl },
  text: { textAlign: 'center', textShadowColor: 'rgba(0,0,0,0.6)', textShadowRadius: 6 },
  price: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.round,
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  warning: { color: '#FFD66B' },
});
