/*
 * Offers interests as chips that extend the intro. On each render withInterest works out what the
 * intro would become with each interest; a press hands that text to the parent, whose new intro
 * then renders the chips afresh. The chips stand in wrapped lines or in one strip that scrolls.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { oneStop } from '@/platform/focus';
import { Tappable } from '@/ui/Tappable';
import { withInterest } from './state/introText';

interface InterestChipsProps {
  interests: readonly string[];
  intro: string;
  /**
   * Receives the whole new intro, not just the added interest.
   */
  onIntroChange: (intro: string) => void;
  /** Whether an interest may use the last free character of the intro. */
  mayFill?: boolean;
  /** Wraps into several lines, in place of one that scrolls. */
  wraps?: boolean;
}

/** Interests to add to the intro by a press. */
export function InterestChips({
  interests,
  intro,
  onIntroChange,
  mayFill,
  wraps,
}: InterestChipsProps) {
  // Without interests nothing is drawn, so no empty strip takes up room.
  if (interests.length === 0) return null;
  const chips = interests.map((interest) => {
    // No result means that the interest cannot be added; the chip is then dimmed and cannot be
    // pressed.
    const longer = withInterest(intro, interest, mayFill);
    return (
      <Tappable
        key={interest}
        aria-label={interest}
        aria-disabled={!longer}
        disabled={!longer}
        onPress={() => longer && onIntroChange(longer)}
        style={styles.touch}
      >
        <View style={[styles.chip, !longer && styles.off]}>
          <Text style={styles.text}>{interest}</Text>
        </View>
      </Tappable>
    );
  });
  if (wraps)
    return (
      <View {...oneStop} style={styles.lines}>
        {chips}
      </View>
    );
  return (
    <ScrollView
      {...oneStop}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={styles.line}
    >
      {chips}
    </ScrollView>
  );
}

const { space, radius, touch, type } = getTheme();
/**
 * The chip is 32 high inside a pressable area with the theme's touch height as its minimum. That
 * area also sets the distance between wrapped lines, which have a gap between columns only. The
 * strip does not grow, so it leaves spare height to its neighbours.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  line: { gap: space.s, paddingHorizontal: space.l },
  lines: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.s },
  touch: { minHeight: touch, justifyContent: 'center' },
  chip: {
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: 'white',
    borderRadius: radius.round,
  },
  off: { opacity: 0.4 },
  text: { fontSize: type.small, color: 'white' },
});
