/*
 * Splits the donation's text around its amounts and nests the coloured parts in one outer text, so
 * that the line still wraps as a whole.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { textStyles } from '@/ui/textStyles';
import type { EntryProps } from './EntryProps';

/**
 * The capturing group makes split keep the amounts, at the odd places: "gave 50 cans" becomes
 * "gave", " 50 ", "cans". Without the group the numbers would vanish from the line.
 */
const AMOUNT = /(\s\d+\s)/;

/** The line for a donation to the clan, amounts emphasised. */
export const DonationEntry = ({ message: { text = '' } }: EntryProps) => (
  <Text style={[textStyles.small, styles.notice]}>
    {text.split(AMOUNT).map((part, place) =>
      place % 2 ? (
        // biome-ignore lint/suspicious/noArrayIndexKey: a text's parts never change places
        <Text key={place} style={styles.amount}>
          {part}
        </Text>
      ) : (
        part
      ),
    )}
  </Text>
);

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  notice: {
    alignSelf: 'stretch',
    padding: space.m,
    borderWidth: 1,
    borderColor: 'rgba(166, 102, 235, 0.6)',
    borderRadius: radius.m,
    backgroundColor: 'rgba(166, 102, 235, 0.16)',
    color: 'white',
    textAlign: 'center',
  },
  amount: { color: '#FFDD4D' },
});
