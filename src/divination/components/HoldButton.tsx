import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { useInterval } from '@/core/useInterval';
import { Pressable } from '@/platform/pressable';
import { Icon } from '@/ui/Icon';
import { textStyles } from '@/ui/textStyles';
import type { Look } from './Foot';
import { Note } from './Note';

interface HoldButtonProps {
  look: Look;
  label: string;
  /** How to use it; how long it has been held takes the place of the words. */
  hint: string;
  isHeld: boolean;
  /** The problem with the last press. */
  note?: string;
  press: () => void;
  release: () => void;
}

/** Takes a voice for as long as it is held. A screen reader, which can't hold, presses to start and to end. */
export function HoldButton({ look, label, hint, isHeld, note, press, release }: HoldButtonProps) {
  const [seconds, setSeconds] = useState(0);
  useInterval(setSeconds, isHeld ? 1000 : undefined);
  const isTouched = useRef(false);

  function begin() {
    isTouched.current = true;
    setSeconds(0);
    press();
  }
  function pressAtOnce() {
    const wasTouched = isTouched.current;
    isTouched.current = false;
    if (wasTouched) return;
    setSeconds(0);
    if (isHeld) release();
    else press();
  }
  return (
    <View style={styles.place}>
      <View style={styles.words}>
        {isHeld ? (
          <Text role="timer" style={[textStyles.large, styles.time]}>
            {secondFormatter(seconds)}
          </Text>
        ) : note ? (
          <Note text={note} />
        ) : (
          <Text style={[textStyles.small, styles.hint]}>{hint}</Text>
        )}
      </View>
      <Pressable
        role="button"
        aria-label={label}
        aria-pressed={isHeld}
        onPressIn={begin}
        onPressOut={release}
        onPress={pressAtOnce}
        // An iPhone's reader would touch it for a moment only.
        onAccessibilityTap={pressAtOnce}
        style={[styles.button, { backgroundColor: look.accent }, isHeld && styles.held]}
      >
        <Icon name={isHeld ? 'icon_stop' : 'icon_mic'} size={34} color={look.ink} />
      </Pressable>
    </View>
  );
}

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: space.l, paddingBottom: space.xl },
  words: { minHeight: 44, justifyContent: 'flex-end', paddingHorizontal: space.l },
  hint: { color: 'white', textAlign: 'center' },
  time: { fontVariant: ['tabular-nums'] },
  button: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    userSelect: 'none',
  },
  held: { transform: [{ scale: 1.12 }], boxShadow: '0 0 0 10px rgba(255,255,255,0.16)' },
});
