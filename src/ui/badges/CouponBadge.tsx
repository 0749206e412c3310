/*
 * Draws a green chip with a white icon and a fixed, translated text. The size name decides three
 * things separately: the height here, the text through `sizeOf`, and a smaller icon for `small`.
 */
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from '../images';
import { badgeText, Size, sizeOf } from './badgeSizes';

/**
 * Other names give no height, so the content decides: `xsmall` still gets its text size of 10 from
 * `sizeOf`, but no fixed height.
 */
const heights: Partial<Record<string, number>> = { middle: 20, small: 16 };

/** Shows a host that the caller pays with a coupon. */
export const CouponBadge = ({
  size = Size.Small,
  style,
}: {
  size?: string;
  style?: StyleProp<ViewStyle>;
}) => (
  <View style={[styles.chip, { height: heights[size] }, style]}>
    <Image
      source={ImageAssets.img_icon_mint}
      aria-hidden
      style={[styles.icon, size === Size.Small && styles.small]}
    />
    <Text numberOfLines={1} style={[styles.text, sizeOf(size).text]}>
      {Strings.couponBadge_isUsingCoupon}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  chip: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: 4,
    borderRadius: 4,
    backgroundColor: getTheme().solid.green,
  },
  icon: { width: 12, height: 12, tintColor: 'white' },
  small: { width: 10, height: 10 },
  text: badgeText,
});
