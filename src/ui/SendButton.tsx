/*
 * Draws a round send button whose look and readiness come entirely from its props. The outer view
 * exists to carry the ref for the focus hook, while the inner plate is smaller than the area that
 * takes the press.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { useKeysGivenBack } from '@/platform/focus';
import { Icon } from './Icon';
import { Tappable } from './Tappable';

interface SendButtonProps {
  /**
   * While false, the button can't be pressed and its plate is faded. `disabled` also stops
   * presses, but leaves the plate at full strength.
   */
  isReady: boolean;
  disabled?: boolean;
  /** For the blue background of a recording. */
  isVoice?: boolean;
  onPress: () => void;
}

export function SendButton({ isReady, disabled, isVoice = false, onPress }: SendButtonProps) {
  // The button often disappears after sending.
  const view = useRef<View>(null);
  useKeysGivenBack(view);
  return (
    <View ref={view}>
      <Tappable
        aria-label={Strings.sendMessage}
        disabled={disabled || !isReady}
        onPress={onPress}
        style={styles.button}
      >
        <View style={[styles.plate, !isReady && styles.idle, isVoice && styles.voice]}>
          <Icon name="icon_send" size={20} color={isVoice ? RECORDING : 'white'} />
        </View>
      </Tappable>
    </View>
  );
}

/**
 * Colours the icon on the white plate of a recording, where the usual white icon would be
 * invisible.
 */
export const RECORDING = '#1159A8';
const { touch, radius } = getTheme();
const styles = StyleSheet.create({
  button: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  plate: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: '#2595EC',
  },
  idle: { opacity: 0.4 },
  voice: { backgroundColor: 'white' },
});
