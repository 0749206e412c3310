import { useRef } from 'react';
import { type GestureResponderEvent, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Pressable } from '@/platform/pressable';
import { Icon } from '@/ui/Icon';
import { touchPlace } from '../../state/touchPlace';

const HOLD_MS = 250;
/** Sliding farther than this cancels the voice. */
const CANCEL_DISTANCE = 70;

export type Hold = 'none' | 'held' | 'willCancel';

interface VoiceButtonProps {
  isOpen: boolean;
  hold: Hold;
  disabled: boolean;
  /** Opens the recorder, or discards the recording. */
  onToggle: () => void;
  onSend: () => void;
  onHold: (hold: Hold) => void;
}

/** A press opens the recorder. After a long press, letting go sends, and sliding off cancels. */
export function VoiceButton({
  isOpen,
  hold,
  disabled,
  onToggle,
  onSend,
  onHold,
}: VoiceButtonProps) {
  const begin = useRef({ x: 0, y: 0 });
  // A finger may slide and let go before the next render.
  const newest = useRef<Hold>('none');
  function be(next: Hold) {
    if (next === newest.current) return;
    newest.current = next;
    onHold(next);
  }

  function move(event: GestureResponderEvent) {
    if (newest.current === 'none') return;
    const { x, y } = touchPlace(event);
    const distance = Math.hypot(x - begin.current.x, y - begin.current.y);
    be(distance > CANCEL_DISTANCE ? 'willCancel' : 'held');
  }
  function release() {
    const last = newest.current;
    be('none');
    if (last === 'held') onSend();
    if (last === 'willCancel') onToggle();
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
      onTouchEnd={(event) => {
        // Browsers report some moves late, and the last only at the end.
        move(event);
        release();
      }}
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
