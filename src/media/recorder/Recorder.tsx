/*
 * Turns touches, keys and screen reader actions on one microphone button into calls to start, stop
 * or cancel a recording. Two states run side by side: `status` follows the finger or key in this
 * component, while `isRecording` comes from the parent and tells whether sound is being recorded.
 * The first drives the prompt and the size of the microphone, the second the ring that swells with
 * the loudness. A hold passes through `press`, perhaps `move`, and then `release`, which ends it
 * once.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useInterval } from '@/core/useInterval';
import { Strings } from '@/i18n/Strings';
import { readerActions, StatusText } from '@/platform/spoken';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';

/** Releasing the finger farther from the centre cancels the recording. */
const CANCEL_DISTANCE = 52;
/**
 * Both the pause between two readings of the level and the length of each animation, so one swell
 * ends about when the next begins.
 */
const LEVEL_MS = 80;

const holding = [' ', 'Enter'];

type RecorderStatus = 'ready' | 'recording' | 'willCancel';

const prompts = {
  ready: 'tapRecord',
  recording: 'leaveRecord',
  willCancel: 'releaseRecord',
} as const;

interface RecorderProps {
  start: () => void;
  stop: () => void;
  cancel: () => void;
  /** The current loudness, from 0 to 1, drawn around the microphone. */
  level: () => number;
  /** May end while the button is held. */
  isRecording: boolean;
}

/** The microphone, which records while it is held. With a screen reader, presses start and end it. */
export function Recorder({ start, stop, cancel, level, isRecording }: RecorderProps) {
  const [status, setStatus] = useState<RecorderStatus>('ready');
  const button = useRef<View>(null);
  // The button's middle in the window, measured anew at each touch. Undefined until the first
  // measurement arrives.
  const centre = useRef<{ x: number; y: number }>(undefined);
  const scale = useRef(new Animated.Value(1)).current;
  const loudness = useRef(new Animated.Value(0)).current;
  const isHeld = status !== 'ready';

  // Sliding between "recording" and "willCancel" leaves `isHeld` true, so the spring doesn't start
  // again.
  const wasHeld = useRef(false);
  useEffect(() => {
    // Animates only after a touch, not at first.
    if (isHeld === wasHeld.current) return;
    wasHeld.current = isHeld;
    const spring = isHeld
      ? { toValue: 1.3, tension: 20, friction: 5, velocity: 20 }
      : { toValue: 1, tension: 10, friction: 5, velocity: -20 };
    Animated.spring(scale, { ...spring, useNativeDriver: true }).start();
  }, [isHeld, scale]);

  const swellTo = (toValue: number) =>
    Animated.timing(loudness, { toValue, duration: LEVEL_MS, useNativeDriver: true }).start();
  useInterval(() => swellTo(level()), isRecording ? LEVEL_MS : undefined);
  // As an effect event it stays out of the dependencies, and the effect runs only when
  // `isRecording` changes. Without it the ring would keep its last size for the next recording.
  const calmDown = useEffectEvent(() => swellTo(0));
  useEffect(() => {
    if (!isRecording) calmDown();
  }, [isRecording]);

  function press() {
    setStatus('recording');
    start();
  }
  // Several events can end the same hold, such as a key let go and then a lost focus. The first
  // sets "ready", and later ones return here. If the recording has ended by itself meanwhile,
  // `end` is still called.
  function release(end: () => void) {
    if (status === 'ready') return;
    setStatus('ready');
    end();
  }
  function move({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
    if (!centre.current) return;
    const { x, y } = centre.current;
    // With the centre at (190, 640), a finger at (220, 680) is 50 away and goes on recording,
    // while one at (190, 700) is 60 away and would cancel. Sliding back undoes it, since nothing
    // is cancelled before the release.
    const isFar = Math.hypot(pageX - x, pageY - y) > CANCEL_DISTANCE;
    setStatus(isFar ? 'willCancel' : 'recording');
  }

  const touches = {
    onStartShouldSetResponder: () => true,
    onMoveShouldSetResponder: () => true,
    onResponderGrant() {
      // The position arrives through a callback, and recording starts without waiting for it.
      button.current?.measureInWindow((x, y, width, height) => {
        centre.current = { x: x + width / 2, y: y + height / 2 };
      });
      press();
    },
    onResponderMove: move,
    onResponderRelease: () => release(status === 'willCancel' ? cancel : stop),
    // Lets another view take over the touch. `onResponderTerminate` then ends the recording.
    onResponderTerminationRequest: () => true,
    // If the system interrupts the touch, the recording must end.
    onResponderTerminate: () => release(stop),
  };
  // Goes by `isRecording`, since a screen reader's press leaves `status` at "ready" and `release`
  // would do nothing.
  const toggle = () => (isRecording ? stop() : start());
  const otherWays = {
    onKeyDown(event: KeyboardEvent) {
      if (event.key === 'Escape' && isRecording) {
        // Elsewhere it closes screens.
        event.preventDefault();
        // Sets "ready", so letting go of a key that is still held doesn't call `stop` as well.
        release(cancel);
      }
      if (!holding.includes(event.key)) return;
      event.preventDefault();
      // A held key sends further keydown events, and each would call `start` again.
      if (!event.repeat) press();
    },
    onKeyUp: ({ key }: KeyboardEvent) => holding.includes(key) && release(stop),
    // Once the focus is elsewhere, the keyup may never arrive here.
    onBlur: () => release(stop),
    /** A click without a pointer comes from a screen reader. */
    onClick: ({ detail }: MouseEvent) => detail === 0 && toggle(),
  };

  // On a button of 80 the ring measures 96 in silence, 124 at a level of 0.5 and 152 at full
  // loudness.
  const ring = loudness.interpolate({ inputRange: [0, 1], outputRange: [1.2, 1.9] });
  const prompt = Strings[prompts[status]];
  return (
    <View style={styles.recorder}>
      {isHeld ? (
        <StatusText
          style={[textStyles.small, styles.prompt, status === 'willCancel' && styles.warning]}
        >
          {prompt}
        </StatusText>
      ) : (
        <Text style={[textStyles.small, styles.prompt]}>{prompt}</Text>
      )}
      <View
        ref={button}
        accessible
        role="button"
        aria-label={isRecording ? Strings.recording : Strings.tapRecord}
        tabIndex={0}
        accessibilityActions={readerActions('activate')}
        onAccessibilityAction={toggle}
        // An iPhone's screen reader can only touch it briefly.
        onAccessibilityTap={toggle}
        style={styles.button}
        {...touches}
        {...otherWays}
      >
        <Animated.View
          style={[styles.ring, { transform: [{ scale: ring }] }, !isRecording && styles.silent]}
        />
        <Animated.View
          style={[status === 'willCancel' && styles.faded, { transform: [{ scale }] }]}
        >
          <Image source={ImageAssets.icon_record_voice} style={styles.microphone} />
        </Animated.View>
      </View>
    </View>
  );
}

const SIZE = 80;
const { space, radius, text } = getTheme();
const styles = StyleSheet.create({
  recorder: { alignItems: 'center', gap: space.xxl + space.s, padding: space.l },
  prompt: { color: 'white', fontSize: 13, textAlign: 'center' },
  warning: { color: text.danger },
  button: {
    width: SIZE,
    height: SIZE,
    borderRadius: radius.round,
    userSelect: 'none',
  },
  ring: {
    ...StyleSheet.absoluteFill,
    borderRadius: radius.round,
    backgroundColor: 'rgba(244,132,95,0.28)',
  },
  silent: { opacity: 0 },
  microphone: { width: SIZE, height: SIZE },
  faded: { opacity: 0.4 },
});
