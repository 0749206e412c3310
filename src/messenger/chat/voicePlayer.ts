/*
 * Plays one voice message at a time and publishes its progress through a store that the rows read.
 * Pressing the current entry stops it, and pressing another replaces it. Since a clip's callbacks
 * may come late, they change the store only while their own entry is still the current one.
 */
import { createStore } from '@/core/createStore';
import { AudioManager } from '@/media/AudioManager';
import { tellUnheard } from '@/media/tellUnheard';
import { type ChatMessage, ownFile } from './state/ChatMessage';
import { giveUpRecording } from './state/recording';

interface VoicePlayback {
  /** The entry that plays. */
  _id?: string;
  /**
   * `fetching` lasts until the clip first reports its progress.
   */
  phase: 'idle' | 'fetching' | 'playing';
  seconds: number;
}

const silence: VoicePlayback = { phase: 'idle', seconds: 0 };

/** Plays a chat's voice messages, one at a time. It goes on when the message is scrolled out of view. */
export function createVoicePlayer() {
  const playback = createStore(silence);
  let stopClip = () => {};
  const be = (next: VoicePlayback) => playback.set(next);

  function stop() {
    stopClip();
    stopClip = () => {};
    be(silence);
  }

  function play(message: ChatMessage) {
    const { _id, audio = ownFile(message), audioDuration } = message;
    giveUpRecording();
    stop();
    const ifMine = (next: VoicePlayback) => () => playback.get()._id === _id && be(next);
    // This has to precede `playAudio`: `ifMine` compares with the entry in the store, and would
    // drop callbacks that came before it was set.
    be({ _id, phase: 'fetching', seconds: 0 });
    stopClip = AudioManager.sharedInstance().playAudio({
      url: audio,
      voice: { duration: audioDuration },
      onProcess: ({ playTime }) => ifMine({ _id, phase: 'playing', seconds: playTime })(),
      onEnd: ifMine(silence),
      onError() {
        ifMine(silence)();
        tellUnheard();
      },
    });
  }

  return {
    stop,
    press: (message: ChatMessage) => (playback.get()._id === message._id ? stop() : play(message)),
    /** How far the entry has been played. */
    use(message: ChatMessage): VoicePlayback {
      const current = playback.use();
      // While entry `a` is 3 seconds in, entry `b` gets `idle` and 0.
      return current._id === message._id ? current : silence;
    },
  };
}

export type VoicePlayer = ReturnType<typeof createVoicePlayer>;
