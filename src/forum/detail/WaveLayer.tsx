/*
 * Draws the live that the member listens to, and pauses it while a room or a call has voices of
 * its own. The phase lives in the listening store: presses, app sounds and calls send it events,
 * and the phase that comes back decides between the page, the hidden page with a bubble, and
 * nothing.
 */
import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import { mainTracker } from '@/core/mainScreen/mainTracker';
import { useCallState } from '@/core/session/callState';
import { liveRoom } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { WaveBtn } from '@/core/tracking/ButtonNames';
import { useEvent } from '@/core/useEvent';
import { Strings } from '@/i18n/Strings';
import { FloatingBubble } from '@/ui/FloatingBubble';
import { Icon } from '@/ui/Icon';
import { textStyles } from '@/ui/textStyles';
import { WaveBrowserView } from './components/WaveBrowserView';
import { tellListening, useListening } from './listening';

const { Matching, Calling } = session.CallState;

/** A live stream of an outside service, full screen or in a bubble. */
export default function WaveLayer() {
  const { phase, url } = useListening();
  const isInRoom = liveRoom.use().phase !== 'none';
  const callState = useCallState();
  // A single boolean, so that the step from Matching to Calling leaves it true and the effect
  // below does not continue the live in between.
  const hasOwnVoices = isInRoom || callState === Matching || callState === Calling;
  useEvent('pauseWave', (scenario) => {
    // During a call or in a room the effect below decides alone. Otherwise a Continue from a voice
    // message would turn `paused` into `minimized` and bring the live back too early.
    if (!hasOwnVoices) tellListening(scenario);
  });
  // Pauses while other voices are heard.
  useEffect(() => {
    if (!hasOwnVoices) return;
    tellListening('Pause');
    // Runs when the other voices end, or on unmount. Continue leads from `paused` to `minimized`,
    // so a live that was open in full comes back as a bubble. A closed one stays closed.
    return () => tellListening('Continue');
  }, [hasOwnVoices]);
  // Unmounts the page too, unlike `minimized`, which keeps it mounted and only hides it.
  if (phase === 'closed' || phase === 'paused') return null;
  // The url as key gives another live a fresh view, while the same live keeps its view between
  // `open` and `minimized`.
  return (
    <>
      <WaveBrowserView key={url} url={url} isOpen={phase === 'open'} />
      {phase === 'minimized' && <WaveListeningBubble />}
    </>
  );
}

function WaveListeningBubble() {
  function expand() {
    mainTracker.buttonOnClick(WaveBtn.Expand);
    tellListening('Expand');
  }
  return (
    <FloatingBubble label={Strings.angelRadioView_listening} onPress={expand} style={styles.bubble}>
      <Icon name="icon_audio" />
      <Text numberOfLines={1} style={[textStyles.caption, styles.text]}>
        {Strings.angelRadioView_listening}
      </Text>
    </FloatingBubble>
  );
}

const SIZE = 70;
const { radius, solid } = getTheme();
const styles = StyleSheet.create({
  bubble: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: solid.violet,
    boxShadow: '0 8px 28px rgba(0,0,0,0.5)',
  },
  text: { color: 'white' },
});
