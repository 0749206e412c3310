import { useRef, useState } from 'react';
import { type GestureResponderEvent, Pressable, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { touchPlace } from '../../touchPlace';

const HOLD_MS = 250;
/** A finger farther from where it began takes the voice back. */
const CANCEL_DISTANCE = 70;

export type Hold = 'none' | 'held' | 'willCancel';

interface VoiceButtonProps {
  isOpen: boolean;
  disabled: boolean;
  /** Opens the recorder, or closes it without a word. */
  onToggle: () => void;
  onSend: () => void;
  onHold: (hold: Hold) => void;
}

/** A press opens the recorder; whoever holds the button sends by letting go, and cancels by sliding off it. */
export function VoiceButton({ isOpen, disabled, onToggle, onSend, onHold }: VoiceButtonProps) {
  const begin = useRef({ x: 0, y: 0 });
  const [hold, setHold] = useState<Hold>('none');
  const be = (next: Hold) => {
    if (next === hold) return;
    setHold(next);
    onHold(next);
  };

  function move(event: GestureResponderEvent) {
    if (hold === 'none') return;
    const { x, y } = touchPlace(event);
    const distance = Math.hypot(x - begin.current.x, y - begin.current.y);
    be(distance > CANCEL_DISTANCE ? 'willCancel' : 'held');
  }
  function release() {
    if (hold === 'held') onSend();
    if (hold === 'willCancel') onToggle();
    be('none');
  }

  return (
    <Pressable
      role="button"
      aria-label={isOpen ? Strings.cancel : Strings.audioMessage}
      disabled={disabled}
      delayLongPress={HOLD_MS}
      pressRetentionOffset={1000}
      onTouchStart={(event) => {
        begin.current = touchPlace(event);
      }}
      onPress={onToggle}
      onLongPress={() => {
        if (isOpen) return;
        onToggle();
        be('held');
      }}
      onTouchMove={move}
      onTouchEnd={release}
      onPressOut={release}
      style={[styles.button, disabled && styles.disabled]}
    >
      <Icon name={isOpen && hold === 'none' ? 'icon_close' : 'icon_mic'} size={24} />
    </Pressable>
  );
}

const { touch } = getTheme();
const styles = StyleSheet.create({
  button: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    userSelect: 'none',
  },
  disabled: { opacity: 0.4 },
});
