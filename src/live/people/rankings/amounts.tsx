/*
 * Draws the amounts used in the rankings: earnings beside a picture, and gifts as a short phrase
 * with the number picked out. Earned rounds down and formats by itself, so 12.9 shows as 12. Sent
 * shows what it gets, so callers format beforehand if they want to.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';

/** What a host has earned. */
export const Earned = ({ catnip = 0 }: { catnip?: number }) => (
  <View style={styles.amount}>
    <Image aria-hidden source={ImageAssets.img_icon_mint} style={styles.mint} />
    <Text style={textStyles.small}>{commafy(Math.floor(catnip))}</Text>
  </View>
);

/** What somebody has given. */
export const Sent = ({ cans }: { cans: number | string }) => (
  <Text style={textStyles.small}>
    {Strings.angelRadioView_sendCansDesc1} <Text style={styles.cans}>{cans}</Text>{' '}
    {Strings.angelRadioView_sendCansDesc2}
  </Text>
);

const { linkBlue, space } = getTheme();
/**
 * The number in Sent is a Text inside a Text: it inherits the small style and changes only colour
 * and weight.
 */
const styles = StyleSheet.create({
  amount: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  mint: { width: 16, height: 16 },
  cans: { color: linkBlue, fontWeight: '700' },
});
