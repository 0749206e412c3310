/*
 * Draws a wide button with a text, a thin line and a price in cans. While `busy`, a spinner
 * replaces all three and presses are disabled, but the spoken label keeps the text and the price.
 * The fixed height of the ground keeps the button from changing size between the two states.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { CansLabel } from '@/ui/CansLabel';
import { Spinner } from '@/ui/Spinner';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface PricedButtonProps {
  text: string;
  /** In cans. */
  price: number;
  /** Ignores presses. */
  busy?: boolean;
  onPress: () => void;
}

/** A button at the foot of a screen, with its price. */
export function PricedButton({ text, price, busy = false, onPress }: PricedButtonProps) {
  // The inset keeps the button clear of the system's bar or home indicator at the lower edge.
  const { bottom } = useSafeAreaInsets();
  return (
    <Tappable
      aria-label={`${text}, ${Strings.formatString(Strings.cansDesc, price)}`}
      aria-busy={busy}
      disabled={busy}
      onPress={onPress}
      style={[styles.button, { marginBottom: bottom + space.l }]}
    >
      <LinearGradient
        colors={button.onward.ground}
        locations={[0, 0.68, 0.91]}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1.46, y: 0.5 }}
        style={styles.ground}
      >
        {busy ? (
          <Spinner size={20} />
        ) : (
          <>
            <Text style={[textStyles.strong, styles.text]}>{text}</Text>
            <View style={styles.line} />
            <CansLabel cans={price} />
          </>
        )}
      </LinearGradient>
    </Tappable>
  );
}

/**
 * The gradient runs to 1.46 times the width, so the right edge lies at 1 / 1.46, about 0.685 of
 * it. That is just past the stop at 0.68, and the last colour hardly shows.
 */
const { space, radius, button } = getTheme();
const styles = StyleSheet.create({
  button: { marginHorizontal: space.l, marginTop: space.s },
  ground: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    borderRadius: radius.round,
  },
  text: { color: 'white' },
  line: { width: 1, height: 20, backgroundColor: 'rgba(255,255,255,0.4)' },
});
