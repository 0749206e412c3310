import { getCallDarlingUrl, shouldPlayCallDarling } from '@/core/config/paidChat';
import { quietly } from '@/core/quietly';
import { type Id, session } from '@/core/session/state';
import { playAppSound } from '@/media/playAppSound';
import { playSound } from '@/media/playSound';
import { isAndroid } from '@/platform/os';
import { setSoundMode } from '@/platform/soundMode';

/** Again and again until it is ended. What cannot be played gives way to the usual tone. */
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

/** The caller hears at the ear that it rings at the other end; the answer ends that. */
export function startRingback(calledId?: Id): () => void {
  session.speackerEnabled = false;
  quietly(() =>
    setSoundMode({
      allowsRecording: true,
      shouldRouteThroughEarpiece: true,
      playsInSilentMode: true,
      // An iPhone puts a locked app to sleep as soon as nothing is heard, and the answer would find nobody.
      shouldPlayInBackground: true,
    }),
  );
  const url = shouldPlayCallDarling(calledId) && getCallDarlingUrl();
  const endTone = url ? playEndlessly(url) : playUsualTone();
  return () => {
    endTone();
    // Otherwise the whole phone stays in a call. An iPhone would close the microphone to the answer.
    if (isAndroid) quietly(() => setSoundMode({ playsInSilentMode: true }));
  };
}
