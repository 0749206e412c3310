/*
 * Lays out the two choices for a ringing call, declining first and accepting last, with room for
 * something between them and a hint above. Both are drawn by `Choice`, which takes only the look
 * and the handler; accepting also gets a pulsing disc behind its button. The component holds no
 * state, so what follows a press is up to the handlers passed in.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Loop } from '@/platform/loop';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface AnswerProps {
  accept: () => void;
  decline: () => void;
  /** Centres each button in its half. */
  isCentred: boolean;
  /** Another option for the member. */
  hint?: string;
  /** Drawn between the two buttons. */
  children?: ReactNode;
}

/** Buttons for a ringing call. */
export const Answer = ({ accept, decline, isCentred, hint, children }: AnswerProps) => (
  <View style={styles.block}>
    {hint && <Text style={[textStyles.small, styles.hint]}>{hint}</Text>}
    <View style={[styles.row, isCentred && styles.centred]}>
      <Choice
        icon="icon_hand_up"
        label={Strings.matchView_reject}
        colour={olRed}
        onPress={decline}
      />
      {children}
      <Choice icon="icon_call" label={Strings.answer} colour={olGreen} onPress={accept}>
        <Loop
          from={{ scale: 1, opacity: 0.5 }}
          to={{ scale: 1.5, opacity: 0 }}
          ms={1_400}
          style={styles.beat}
        />
      </Choice>
    </View>
  </View>
);

interface ChoiceProps {
  icon: GlyphName;
  label: string;
  colour: string;
  onPress: () => void;
  /** Drawn below the button. */
  children?: ReactNode;
}

/**
 * The children come before the button, so they are painted beneath it. The inner view holds only
 * these two and not the label, so that a child filling it has exactly the size of the button. The
 * label is hidden from screen readers because the button already carries it.
 */
const Choice = ({ icon, label, colour, onPress, children }: ChoiceProps) => (
  <View style={styles.place}>
    <View>
      {children}
      <Tappable
        aria-label={label}
        onPress={onPress}
        style={[styles.choice, { backgroundColor: colour }]}
      >
        <Icon name={icon} size={34} />
      </Tappable>
    </View>
    <Text aria-hidden style={[textStyles.small, styles.label]}>
      {label}
    </Text>
  </View>
);

/**
 * The button's width and height. The pulse grows to 1.5 times that, from 76 to 114, while it fades
 * out.
 */
const SIZE = 76;
const { space, olRed, olGreen, radius, text } = getTheme();
const styles = StyleSheet.create({
  block: { gap: space.xl, paddingHorizontal: space.xxl },
  hint: { textAlign: 'center' },
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: space.l },
  centred: { justifyContent: 'space-around', paddingHorizontal: 0 },
  beat: { ...StyleSheet.absoluteFill, borderRadius: radius.round, backgroundColor: olGreen },
  place: { alignItems: 'center', gap: space.s },
  choice: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
  },
  label: { color: text.normal },
});
