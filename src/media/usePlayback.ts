import { useEffect, useEffectEvent, useReducer } from 'react';
import { EventBus } from '@/core/EventBus';
import type { Voice } from '@/models/user/personFields';
import { onAppState } from '@/platform/appState';
import { AudioManager, type Position } from './AudioManager';
import { tellUnheard } from './tellUnheard';
import { WaveScenario } from './WaveScenario';

/** `loading`: the sound was requested, and can be cancelled. */
export type Phase = 'idle' | 'waiting' | 'loading' | 'playing';
type Playback = Position & { phase: Phase };
type PlaybackEvent = 'pressed' | 'waited' | 'ended' | Position;

const silence = { playTime: 0, progress: 0 };
const next: Record<Phase, Partial<Record<'pressed' | 'waited', Phase>>> = {
  idle: { pressed: 'waiting' },
  waiting: { waited: 'loading' },
  loading: { pressed: 'idle' },
  playing: { pressed: 'idle' },
};

const isOn = ({ phase }: Playback) => phase === 'loading' || phase === 'playing';

function step(playback: Playback, event: PlaybackEvent): Playback {
  if (typeof event === 'object') return isOn(playback) ? { phase: 'playing', ...event } : playback;
  const phase = event === 'ended' ? 'idle' : next[playback.phase][event];
  return phase ? { phase, ...silence } : playback;
}

interface PlaybackOptions {
  /** The delay before the sound starts, so that touching a row while scrolling starts nothing. */
  waitMs?: number;
  onStart?: () => void;
}

/** Plays one voice. It stops when its player closes, another voice starts, or the member leaves the app. */
export function usePlayback(
  voice: Voice | undefined,
  { waitMs = 0, onStart }: PlaybackOptions = {},
) {
  const [playback, dispatch] = useReducer(step, { phase: 'idle', ...silence });
  const { phase } = playback;
  const url = voice?.asset?.url;

  function end() {
    EventBus.emit('pauseWave', WaveScenario.Continue);
    dispatch('ended');
  }
  const play = useEffectEvent(() =>
    AudioManager.sharedInstance().playAudio({
      url,
      voice,
      onStart() {
        EventBus.emit('pauseWave', WaveScenario.Pause);
        onStart?.();
      },
      onProcess: dispatch,
      onEnd: end,
      onError() {
        end();
        tellUnheard();
      },
    }),
  );

  useEffect(() => {
    if (phase !== 'waiting') return;
    const timer = setTimeout(() => dispatch('waited'), waitMs);
    return () => clearTimeout(timer);
  }, [phase, waitMs]);

  const isAsked = isOn(playback);
  useEffect(() => {
    if (isAsked) return play();
  }, [isAsked]);

  useEffect(() => {
    const subscription = onAppState((state) => {
      if (state === 'background') dispatch('ended');
    });
    return () => subscription.remove();
  }, []);

  // A list may reuse the player for another voice.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the address is what must not change
  useEffect(() => () => dispatch('ended'), [url]);

  return { ...playback, press: () => dispatch('pressed'), stop: () => dispatch('ended') };
}
