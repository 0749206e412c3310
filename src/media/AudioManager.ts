import { EventBus, type Subscription } from '@/core/EventBus';
import { watchTalking } from '@/core/session/talking';
import type { Voice } from '@/models/user/personFields';
import { playSound } from './playSound';

declare module '@/core/EventBus' {
  interface Events {
    /** Ends the clip that is playing, and every paid host's card shows that its voice is silent. */
    AngelAudioStop: undefined;
  }
}

export interface Position {
  playTime: number;
  /** From 0 to 1. */
  progress: number;
}

/** A voice to play, and what its owner wants to hear of it. */
export interface Clip {
  url?: string;
  voice?: Voice;
  onStart?: () => void;
  onProcess?: (position: Position) => void;
  /** `finished` when it was played to its end, nothing when something else has ended it. */
  onEnd?: (finished?: boolean) => void;
  onError?: (reason: unknown) => void;
}

interface Playing {
  clip: Clip;
  stop: () => void;
}

let playing: Playing | undefined;
/** Who has asked for a stop since the clip fell silent. */
let stopped: (() => void)[] | undefined;

/** Takes the clip off its owner, so that nothing reaches the owner any more. */
function release(): Clip | undefined {
  const released = playing;
  playing = undefined;
  released?.stop();
  return released?.clip;
}

const end = (finished?: boolean) => release()?.onEnd?.(finished);

// An iPhone that turns its sound off after a clip would silence a talk that has begun meanwhile.
watchTalking((isTalking) => isTalking && end());

/** The app's one player of voices: whoever starts a clip ends the one before, and its owner learns of it. */
const manager = {
  /** Answers how to end this clip and no other. */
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
      onError: ifCurrent((reason) => release()?.onError?.(reason)),
    });
    return ifCurrent(() => end());
  },

  /**
   * Stops the clip without telling its owner: whoever asks puts the own display right in `onStopped`. Several may ask
   * in the same moment, when the app goes to the background for example; all are answered. Without a clip nobody is.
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

  /** Ends the clip that is playing, whoever has started it. */
  endAudio: () => end(),

  /** For a card that has to show silence after `AngelAudioStop`. It removes the subscription when it goes. */
  angelAudioStopListener: (onStopped: () => void): Subscription =>
    EventBus.addListener('AngelAudioStop', () => {
      end();
      onStopped();
    }),

  stopAngelAudioByEmit: () => EventBus.emit('AngelAudioStop'),
};

export const AudioManager = { sharedInstance: () => manager };
