/*
 * Shows who is calling: the face, the name with optional marks, an introduction and the interests.
 * The caller comes from the RoomCall and the viewer from `useUser`, and some badges depend on
 * both. Without a caller nothing is drawn.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { RoomCall } from '@/models/RoomCall';
import { Avatar } from '../../Avatar';
import { Size } from '../../badges/badgeSizes';
import { CouponBadge } from '../../badges/CouponBadge';
import { VipLevelBadge } from '../../badges/VipLevelBadge';
import { faceOf } from '../../faceOf';
import { Icon } from '../../Icon';
import { textStyles } from '../../textStyles';
import { Content } from './Content';
import { Interests } from './Interests';

/** The caller's card. */
export function CallerCard({ roomCall, isVideo }: { roomCall: RoomCall; isVideo: boolean }) {
  const caller = roomCall.other;
  // Must stay above the early return, because React needs the same hooks in the same order at each
  // render.
  const me = useUser();
  if (!caller) return null;
  // Needs a level above 0, a viewer with `enableVLevel` and a caller who does not hide the badge.
  // A missing level counts as 0. Comparing with 0 also keeps a bare number out of the JSX, where
  // React Native would reject it outside a Text.
  const hasBadge = (caller.vipBadgeLevel ?? 0) > 0 && me?.enableVLevel && !caller.hideBadge;
  // The video mark lies over the picture's upper start corner. The coupon badge appears only when
  // the viewer is an angel and the call has a valid coupon. A long name is cut to one line and
  // shrinks, which leaves room for the level badge beside it.
  return (
    <Content style={styles.card}>
      <View>
        <Avatar source={faceOf(caller, 'stranger', 'large')} size={120} />
        {isVideo && (
          <View style={styles.video}>
            <Icon name="icon_video" size={22} />
          </View>
        )}
      </View>
      <View style={styles.name}>
        <Text numberOfLines={1} style={[textStyles.large, styles.shrinking]}>
          {/* Others may listen. */}
          {roomCall.mode === 'peep_free' && `[${Strings.publicCall}] `}
          {caller.name}
        </Text>
        {hasBadge && <VipLevelBadge vipBadgeLevel={caller.vipBadgeLevel} size={Size.Middle} />}
      </View>
      {me?.isAngel && roomCall.validCallCoupon && (
        <CouponBadge size={Size.Middle} style={styles.coupon} />
      )}
      <Text style={[textStyles.small, styles.centred]}>{caller.displayIntro()}</Text>
      <Interests user={caller} />
    </Content>
  );
}

/**
 * Only read while rendering, when the module has finished loading.
 */
const { solid, space, radius } = getTheme();
const styles = StyleSheet.create({
  card: { gap: space.s, paddingTop: space.xl },
  coupon: { alignSelf: 'center' },
  video: {
    position: 'absolute',
    top: 0,
    start: 0,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: solid.green,
  },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.s, marginTop: space.xs },
  shrinking: { flexShrink: 1 },
  centred: { textAlign: 'center' },
});
