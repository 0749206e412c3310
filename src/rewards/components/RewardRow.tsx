/*
 * Draws one reward as a round sign with its amount, its words and a button. The reward's type
 * picks icon and colour, while its action type and `isRedeemed` decide whether the button works.
 * The row keeps no state: the parent says what is redeemed and handles the press.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { Reward } from '@/api/routes/rewards';
import { getTheme } from '@/core/Theme';
import { commafy } from '@/core/wording';
import { Button } from '@/ui/Button';
import { gradientGround } from '@/ui/gradientGround';
import { Icon } from '@/ui/Icon';
import { textStyles } from '@/ui/textStyles';

/**
 * Keyed by `reward_type`. A new type needs an entry here to get its own icon and colour.
 */
const signs = {
  cans: { icon: 'icon_cat_can', color: 'rgb(166, 102, 235)' },
  vip: { icon: 'icon_vip', color: 'rgb(255, 186, 54)' },
} as const;

interface RewardRowProps {
  reward: Reward;
  isRedeemed: boolean;
  /**
   * Called only for a reward whose `action_type` is 'ad' and which isn't redeemed yet, as the
   * button is disabled otherwise.
   */
  onPress: () => void;
}

/** Something that a video brings. */
export function RewardRow({ reward, isRedeemed, onPress }: RewardRowProps) {
  // The default covers a `cta` that is left out, so the button still gets a string.
  const { reward_type, action_type, amount, desc, hint, cta = '' } = reward;
  // The cast only satisfies the compiler: a type outside `signs` gives undefined here, which the
  // next line and the icon both allow for.
  const sign = signs[reward_type as keyof typeof signs];
  // For 'vip' this is the orange of its entry. An unknown type borrows the colour of the cans but
  // shows no icon.
  const { color } = sign ?? signs.cans;
  return (
    <View style={styles.row}>
      <View style={[styles.sign, { backgroundColor: color }]}>
        <View style={[styles.ring, { borderColor: color }]} />
        {sign && <Icon name={sign.icon} size={50} />}
        <Text style={[textStyles.strong, styles.amount]}>{commafy(amount)}</Text>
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

/** How large a reward's picture is, and how high its row. */
export const SIZE = 80;
/**
 * Serves as a minimum: long words can make the row higher than this.
 */
export const ROW = 112;
/**
 * How far the ring reaches beyond the sign. With a sign of 80 it measures 80 + 2 × 5 = 90 across,
 * so the sign must not clip its overflow.
 */
const RING = 5;

const { space, radius, surface, touch } = getTheme();
const styles = StyleSheet.create({
  row: {
    minHeight: ROW,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    padding: space.l,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surface.line,
  },
  /** Lit from above, within a ring, as the pictures of dialogs are. */
  sign: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    ...gradientGround('linear-gradient(#FFFFFF4D, #FFFFFF00 60%)'),
  },
  ring: {
    position: 'absolute',
    inset: -RING,
    borderWidth: 1,
    borderRadius: radius.round,
    opacity: 0.4,
  },
  amount: {
    position: 'absolute',
    end: 0,
    bottom: 0,
    minWidth: 28,
    paddingHorizontal: space.s,
    overflow: 'hidden',
    borderRadius: radius.m,
    backgroundColor: 'rgba(0,0,0,0.6)',
    textAlign: 'center',
  },
  check: {
    position: 'absolute',
    start: 0,
    top: 0,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: 'rgb(58, 210, 85)',
  },
  words: { flex: 1 },
  button: { minHeight: touch, maxWidth: '40%', backgroundColor: 'white' },
  cta: { color: '#17151B' },
});
