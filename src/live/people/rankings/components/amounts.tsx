/*
 * Formats the two amounts shown beside ranked people. Earnings are rounded down before commafy, so
 * 1234.9 is passed on as 1234, and a missing value counts as 0. Cans are drawn exactly as given,
 * between two translated texts.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Amount } from '@/rankings/Amount';
import { textStyles } from '@/ui/textStyles';

/** A host's earnings. */
export const Earned = ({ catnip = 0 }: { catnip?: number }) => (
  <Amount sign="img_icon_mint">{commafy(Math.floor(catnip))}</Amount>
);

/** A donor's cans. */
export const Sent = ({ cans }: { cans: number | string }) => (
  <Text style={textStyles.small}>
    {Strings.angelRadioView_sendCansDesc1} <Text style={styles.cans}>{cans}</Text>{' '}
    {Strings.angelRadioView_sendCansDesc2}
  </Text>
);

const styles = StyleSheet.create({
  cans: { color: getTheme().linkBlue, fontWeight: '700' },
});
