/*
 * Draws the button that starts a live, with a label on a diagonal gradient. The parent owns the
 * state and passes it in, and the button itself keeps none.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Spinner } from '@/ui/Spinner';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface GoLiveButtonProps {
  /**
   * Blocks presses and puts a spinner in place of the text. The name for screen readers stays,
   * since it is set on the outer element.
   */
  isBusy: boolean;
  /**
   * Blocks presses as well, but also fades the button to half. A button that is only busy keeps
   * its full colour.
   */
  disabled: boolean;
  onPress: () => void;
}

export const GoLiveButton = ({ isBusy, disabled, onPress }: GoLiveButtonProps) => (
  <Tappable
    aria-label={Strings.startLive}
    aria-busy={isBusy}
    disabled={disabled || isBusy}
    onPress={onPress}
    style={[styles.button, disabled && styles.off]}
  >
    <LinearGradient colors={colours} start={topStart} end={bottomEnd} style={styles.ground}>
      {isBusy ? (
        <Spinner />
      ) : (
        <Text style={[textStyles.strong, styles.text]}>{Strings.startLive}</Text>
      )}
    </LinearGradient>
  </Tappable>
);

/** Dark enough for white text. */
const colours = ['#D13A7D', '#8B57D9'] as const;
/**
 * Points are fractions of the box, so the colours run from corner to corner at any width.
 */
const topStart = { x: 0, y: 0 };
const bottomEnd = { x: 1, y: 1 };
const { radius } = getTheme();
const styles = StyleSheet.create({
  button: { flex: 1, height: 48, overflow: 'hidden', borderRadius: radius.xl },
  off: { opacity: 0.5 },
  ground: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { color: 'white' },
});
