/*
 * Draws one balance as a card with its name, amount and an optional button. The amount's area can
 * be pressed only if `onPress` is given; without it the arrow and the button role are missing too.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { figureText } from '@/core/wording';
import { Button } from '@/ui/Button';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface BalanceProps {
  name: string;
  /** Absent until it has loaded. */
  amount?: number | string;
  /** Opens the history. */
  onPress?: () => void;
  /**
   * Spread onto the button as it is, so its keys must be props of `Button`.
   */
  action?: { text: string; onPress: () => void };
  /** Fills the whole width, with the button beside the amount. */
  isAlone?: boolean;
}

/** A balance of the member, such as cans. */
export const Balance = ({ name, amount, onPress, action, isAlone }: BalanceProps) => (
  <View style={[styles.balance, isAlone && styles.alone]}>
    <Tappable disabled={!onPress} role={onPress ? 'button' : undefined} onPress={onPress}>
      <View style={styles.name}>
        <Text style={textStyles.small}>{name}</Text>
        {onPress && <Icon name="icon_next" size={14} color={text.quiet} />}
      </View>
      <Text style={[textStyles.large, styles.amount]}>{figureText(amount)}</Text>
    </Tappable>
    {action && <Button tone="quiet" {...action} style={styles.action} textStyle={styles.words} />}
  </View>
);

/**
 * Read once when the module loads. The component above uses `text` only while rendering, which
 * comes later.
 */
const { surface, text, space, radius, touch, type } = getTheme();
/**
 * `flex: 1` lets balances in one row share the width equally. Tabular digits have one width, so
 * the amount doesn't jitter when it changes.
 */
const styles = StyleSheet.create({
  balance: {
    flex: 1,
    justifyContent: 'space-between',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  alone: { flexDirection: 'row', alignItems: 'center' },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  amount: { alignSelf: 'flex-start', fontVariant: ['tabular-nums'] },
  action: { minHeight: touch, paddingHorizontal: space.m },
  words: { fontSize: type.small, lineHeight: 20 },
});
