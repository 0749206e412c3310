import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { figureText } from '@/core/wording';
import { Button } from '@/ui/Button';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface BalanceProps {
  name: string;
  /** Nothing while it is not known. */
  amount?: number | string;
  /** Leads to how it came about. */
  onPress?: () => void;
  action?: { text: string; onPress: () => void };
}

/** How much the member has of something. */
export const Balance = ({ name, amount, onPress, action }: BalanceProps) => (
  <View style={styles.balance}>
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

const { surface, text, space, radius, touch, type } = getTheme();
const styles = StyleSheet.create({
  // Two in a row; one that is left over takes the whole row.
  balance: {
    flexGrow: 1,
    flexBasis: '40%',
    justifyContent: 'space-between',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  amount: { alignSelf: 'flex-start', fontVariant: ['tabular-nums'] },
  action: { minHeight: touch, paddingHorizontal: space.s },
  words: { fontSize: type.small, lineHeight: 20 },
});
