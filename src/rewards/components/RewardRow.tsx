import { StyleSheet, Text, View } from 'react-native';
import type { Reward } from '@/api/routes/rewards';
import { getTheme } from '@/core/Theme';
import { Button } from '@/ui/Button';
import { Icon } from '@/ui/Icon';
import { textStyles } from '@/ui/textStyles';

const signs = {
  cans: { icon: 'icon_cat_can', color: 'rgb(166, 102, 235)' },
  vip: { icon: 'icon_vip', color: 'rgb(255, 186, 54)' },
} as const;

interface RewardRowProps {
  reward: Reward;
  isRedeemed: boolean;
  onPress: () => void;
}

/** Something that a video brings. */
export function RewardRow({ reward, isRedeemed, onPress }: RewardRowProps) {
  const { reward_type, action_type, amount, desc, hint, cta = '' } = reward;
  const sign = signs[reward_type as keyof typeof signs];
  return (
    <View style={styles.row}>
      <View style={[styles.sign, { backgroundColor: sign?.color ?? signs.cans.color }]}>
        {sign && <Icon name={sign.icon} size={50} />}
        <Text style={[textStyles.strong, styles.amount]}>{amount}</Text>
        {isRedeemed && (
          <View style={styles.check}>
            <Icon name="icon_check" size={16} color="#06260F" />
          </View>
        )}
      </View>
      <View style={styles.words}>
        <Text style={textStyles.strong}>{desc}</Text>
        {hint && <Text style={textStyles.small}>{hint}</Text>}
      </View>
      <Button
        tone="quiet"
        text={cta}
        disabled={isRedeemed || action_type !== 'ad'}
        onPress={onPress}
        style={styles.button}
        textStyle={styles.cta}
      />
    </View>
  );
}

const SIZE = 80;
const { space, radius, surface, touch } = getTheme();
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surface.line,
  },
  sign: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.m,
  },
  amount: {
    position: 'absolute',
    end: 0,
    bottom: 0,
    minWidth: 28,
    paddingHorizontal: space.xs,
    borderTopStartRadius: radius.s,
    borderBottomEndRadius: radius.m,
    backgroundColor: 'rgba(0,0,0,0.6)',
    textAlign: 'center',
  },
  check: {
    position: 'absolute',
    start: -6,
    top: -6,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: 'rgb(58, 210, 85)',
  },
  words: { flex: 1 },
  button: { minHeight: touch, backgroundColor: 'white' },
  cta: { color: '#17151B' },
});
