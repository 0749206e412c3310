/*
 * Draws a round-ended gradient button with an optional pulsing glow behind it. The caller's flags
 * pick the look: breathes and isOff decide about the glow, busy and isOff block the press, and
 * busy swaps the text for a spinner. No state is kept here.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme, isIphone5S } from '@/core/Theme';
import { Loop } from '@/platform/loop';
import { Entering } from '@/ui/dialogs/Entrance';
import { Spinner } from '@/ui/Spinner';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface LampProps {
  /**
   * Also the spoken label, which stays in place while the spinner hides the visible text.
   */
  text: string;
  onPress: () => void;
  /** It breathes while it is the only thing to press. */
  breathes?: boolean;
  /** The press is being worked on. */
  busy?: boolean;
  /** It can't be pressed now; the text says why. */
  isOff?: boolean;
}

const BREATH_MS = 1_500;
const late = { animate: { opacity: 0 }, duration: 800, delay: 1_000 };

/** The one light in the room: it starts the search. */
export const Lamp = ({
  text,
  onPress,
  breathes = true,
  busy = false,
  isOff = false,
}: LampProps) => (
  <View style={styles.place}>
    {breathes && !isOff && (
      <Entering entrance={late} style={styles.glow}>
        <Loop
          from={{ opacity: 0.3, scale: 0.98 }}
          to={{ opacity: 1, scale: 1.02 }}
          ms={BREATH_MS}
          swings
          style={styles.light}
        />
      </Entering>
    )}
    <Tappable
      aria-label={text}
      aria-busy={busy || isOff}
      disabled={busy || isOff}
      onPress={onPress}
      style={isOff && styles.off}
    >
      <LinearGradient
        colors={['#FFF1DC', '#FFC08F', '#FF9A78']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.lamp}
      >
        {busy ? (
          <Spinner size={28} color={INK} />
        ) : (
          <Text numberOfLines={1} style={[textStyles.large, styles.text]}>
            {text}
          </Text>
        )}
      </LinearGradient>
    </Tappable>
  </View>
);

/**
 * Declared below the component but read when it renders, after the module has run. Rendering Lamp
 * during module load would throw.
 */
const INK = '#2A1016';
/**
 * Fixed, so the button doesn't jump when the spinner takes the text's place.
 */
const HEIGHT = isIphone5S() ? 50 : 64;
const { space, radius } = getTheme();
/**
 * The place shrinks to the button through alignSelf, and the glow fills the place. Without
 * alignSelf the light would spread over the parent's whole width.
 */
const styles = StyleSheet.create({
  place: { alignSelf: 'center' },
  glow: StyleSheet.absoluteFill,
  light: {
    flex: 1,
    borderRadius: radius.round,
    backgroundColor: '#FFC89C',
    boxShadow: '0 0 14px 3px rgba(255,225,195,0.6), 0 0 60px 18px rgba(255,160,110,0.5)',
  },
  lamp: {
    minWidth: 240,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xxl,
    borderRadius: radius.round,
  },
  off: { opacity: 0.65 },
  text: { color: INK },
});
