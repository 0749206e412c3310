import { EventBus, type Subscription } from '@/core/EventBus';
import { watchTalking } from '@/core/session/talking';
import type { Voice } from '@/models/user/personFields';
import { playSound } from './playSound';

declare module '@/core/EventBus' {
  interface Events {
    /** Ends the playing clip. Cards of paid hosts show silence. */
    AngelAudioStop: undefined;
  }
}

export interface Position {
  playTime: number;
  /** From 0 to 1. */
  progress: number;
}

/** A voice to play, with the owner's callbacks. */
export interface Clip {
  url?: string;
  voice?: Voice;
  onStart?: () => void;
  onProcess?: (position: Position) => void;
  /** `finished` is true at the end of the sound, and missing when it was interrupted. */
  onEnd?: (finished?: boolean) => void;
  onError?: (reason: unknown) => void;
}

interface Playing {
  clip: Clip;
  stop: () => void;
}

let playing: Playing | undefined;
/** The callbacks of `stopAudio` since the clip was stopped. */
let stopped: (() => void)[] | undefined;

/** Detaches the clip from its owner, who gets no more callbacks. */
function release(): Clip | undefined {
  const released = playing;
  playing = undefined;
  released?.stop();
  return released?.clip;
}

const end = (finished?: boolean) => release()?.onEnd?.(finished);

// At the end of a clip an iPhone would also silence a call that has begun meanwhile.
watchTalking((isTalking) => isTalking && end());

/** The only player of voices: starting a clip ends the previous one, and its owner is told. */
const manager = {
  /** Returns a function that ends only this clip. */
  playAudio(clip: Clip): () => void {
    const { url, voice } = clip;
    if (!url || !voice) {
      clip.onError?.(new Error('There is no voice to play'));
      return () => {};
    }
    end();
    clip.onStart?.();
    const own: Playing = { clip, stop: () => {} };
    playing = own;
    const ifCurrent =
      <Args extends unknown[]>(react: (...args: Args) => void) =>
      (...args: Args) => {
        if (playing === own) react(...args);
      };
    own.stop = playSound(url, {
      onPosition: ifCurrent((playTime) =>
        clip.onProcess?.({ playTime, progress: Math.min(1, playTime / (voice.duration || 1)) }),
      ),
      onEnd: ifCurrent(() => end(true)),
      onPause: ifCurrent(() => end()),
      onError: ifCurrent((reason) => release()?.onError?.(reason)),
    });
    return ifCurrent(() => end());
  },

  /**
   * Stops the clip without telling its owner: callers update their own display in `onStopped`. Several may call it at
   * the same time, for example when the app is hidden, and all get their callback. Without a clip none does.
   */
  stopAudio(onStopped: () => void = () => {}): void {
    if (release()) {
      stopped = [];
      setTimeout(() => {
        const waiting = stopped ?? [];
        stopped = undefined;
        for (const answer of waiting) answer();
      });
    }
    stopped?.push(onStopped);
  },

  /** Ends the playing clip, whoever has started it. */
  endAudio: () => end(),

  /** For cards that must show silence after `AngelAudioStop`. They remove the subscription when they close. */
  angelAudioStopListener: (onStopped: () => void): Subscription =>
    EventBus.addListener('AngelAudioStop', () => {
      end();
      onStopped();
    }),

  stopAngelAudioByEmit: () => EventBus.emit('AngelAudioStop'),
};

export const AudioManager = { sharedInstance: () => manager };
