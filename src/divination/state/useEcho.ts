/*
 * Repeats a voice with an interval that starts it whenever nothing is playing, the app is active
 * and the screen is in view. The `silence` ref holds the function that stops the current playback,
 * and doubles as the sign that something plays.
 */
import { useEffect, useRef } from 'react';
import { useInterval } from '@/core/useInterval';
import { AudioManager } from '@/media/AudioManager';
import type { Voice } from '@/models/user/personFields';
import { onAppState } from '@/platform/appState';
import { useInView } from '@/platform/navigator/useInView';

const PAUSE_MS = 3000;

/** Plays a voice again and again for as long as it is given and its screen is in view. Answers how to silence it. */
export function useEcho(voice?: Voice): () => void {
  const isInView = useInView();
  const isHere = useRef(true);
  const silence = useRef<() => void>(undefined);

  function stop() {
    silence.current?.();
    silence.current = undefined;
  }
  useInterval(
    () => {
      if (silence.current || !isHere.current || !isInView()) return;
      // Emptying the ref at the end or on an error lets a later tick start the voice again.
      const end = () => {
        silence.current = undefined;
      };
      silence.current = AudioManager.sharedInstance().playAudio({
        url: voice?.asset?.url,
        voice,
        onEnd: end,
        onError: end,
      });
    },
    voice ? PAUSE_MS : undefined,
  );
  useEffect(() => {
    if (!voice) return;
    const states = onAppState((state) => {
      // Any state but active keeps new playback from starting; only the background also cuts off
      // what is playing.
      isHere.current = state === 'active';
      if (state === 'background') silence.current?.();
    });
    return () => {
      states.remove();
      silence.current?.();
    };
  }, [voice]);
  return stop;
}
