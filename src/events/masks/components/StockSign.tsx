/*
 * Draws a round badge with the text and background colour that stockSign derives from a pharmacy's
 * mask counts. Counts that are missing are taken as zero there, so an empty pharmacy object still
 * gives a sign, "0個" on the grey of an empty stock.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Pharmacy } from '@/api/routes/sideServices';
import { getTheme } from '@/core/Theme';
import { textStyles } from '@/ui/textStyles';
import { stockSign } from '../state/stock';

export function StockSign({ pharmacy }: { pharmacy: Pharmacy }) {
  const { text, colour } = stockSign(pharmacy);
  return (
    <View style={[styles.sign, { backgroundColor: colour }]}>
      <Text numberOfLines={1} style={[textStyles.caption, styles.text]}>
        {text}
      </Text>
    </View>
  );
}

/**
 * Width and height share this one number, as the badge is a circle only while they are equal.
 */
const SIZE = 52;
const styles = StyleSheet.create({
  sign: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: getTheme().radius.round,
  },
  text: { fontWeight: '700', color: 'white' },
});
