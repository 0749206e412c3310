import { getCallDarlingUrl, shouldPlayCallDarling } from '@/core/config/paidChat';
import { quietly } from '@/core/quietly';
import { type Id, session } from '@/core/session/state';
import { playAppSound } from '@/media/playAppSound';
import { playSound } from '@/media/playSound';
import { isAndroid } from '@/platform/os';
import { setSoundMode } from '@/platform/soundMode';

/** Repeats a sound until it is ended. If it can't be played, the usual tone replaces it. */
function playEndlessly(url: string): () => void {
  let end = () => {};
  const play = () => {
    end = playSound(url, {
      onPosition: () => {},
      onEnd() {
        end();
        play();
      },
      onError() {
        end();
        end = playUsualTone();
      },
    });
  };
  play();
  return () => end();
}

const playUsualTone = () => playAppSound('call_ringing', { isEndless: true });

/** Plays the ringing tone at the caller's ear. The returned function ends it. */
export function startRingback(calledId?: Id): () => void {
  session.speackerEnabled = false;
  quietly(() =>
    setSoundMode({
      allowsRecording: true,
      shouldRouteThroughEarpiece: true,
      playsInSilentMode: true,
      // An iPhone suspends a locked app that plays nothing, and the answer would not reach it.
      shouldPlayInBackground: true,
    }),
  );
  const url = shouldPlayCallDarling(calledId) && getCallDarlingUrl();
  const endTone = url ? playEndlessly(url) : playUsualTone();
  return () => {
    endTone();
    // Otherwise Android stays in call mode. On an iPhone this would close the microphone for the talk.
    if (isAndroid) quietly(() => setSoundMode({ playsInSilentMode: true }));
  };
}
