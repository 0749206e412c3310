/*
 * Imitates the audio module with timers in place of sound. A player loads a moment after its
 * creation, reports each change as a status event and finishes when its timer runs out. A recorder
 * must be prepared before it records, and its file is written when it stops. Both kinds draw their
 * ids from one counter and share a set of running instances, which the system's alarm pauses.
 */
import { NativeObject } from '../Bridge';
import { fileAt } from './files';
import type { Native, Part } from './Native';

const LENGTH_S = 1.5;

interface Format {
  readonly extension: string;
  readonly numberOfChannels: number;
  readonly bitRate: number;
}

/** Players whose sounds all last equally long, and recorders that write a file. */
export function sounds(native: Native): Part {
  const { system } = native;
  // Players and recorders count together: after player-1 the first recorder is recorder-2.
  let last = 0;
  const running = new Set<{ pause(): void }>();
  system.onAlarm = () => {
    // Goes through a copy, because pause takes the instance out of the set.
    for (const one of [...running]) one.pause();
  };

  class AudioPlayer extends NativeObject {
    accessor id = `player-${++last}`;
    accessor volume = 1;
    accessor loop = false;
    accessor muted = false;
    accessor isLoaded = false;
    private timer: NodeJS.Timeout | undefined;

    constructor(private readonly source: string | { uri?: string } | null) {
      super();
      setTimeout(() => {
        // Apple's player goes by the ending.
        this.isLoaded = system.os !== 'ios' || !/^file:.*\/[^/.]+$/.test(this.address);
        this.report(this.isLoaded ? {} : { error: 'Cannot Open' });
      });
    }
    private get address() {
      return (typeof this.source === 'string' ? this.source : this.source?.uri) ?? '';
    }
    get playing() {
      return this.timer !== undefined;
    }
    get paused() {
      return !this.playing;
    }
    get duration() {
      return LENGTH_S;
    }
    get currentTime() {
      return 0;
    }
    /**
     * The given status is spread last and overrides the defaults, as the end of a sound does with
     * didJustFinish and currentTime.
     */
    private report(status: object = {}) {
      const { id, isLoaded, playing, loop } = this;
      const timeControlStatus = playing ? 'playing' : 'paused';
      const now = { currentTime: 0, duration: LENGTH_S, didJustFinish: false, timeControlStatus };
      this.emit('playbackStatusUpdate', { id, isLoaded, playing, loop, ...now, ...status });
    }
    play() {
      system.did('play', this.address);
      running.add(this);
      this.timer = setTimeout(() => {
        // Cleared before the report, since playing is read from the timer and must be false by
        // then. The loop flag is read only now, so switching it off lets the current round end
        // normally.
        this.timer = undefined;
        if (this.loop) return this.play();
        running.delete(this);
        this.report({ didJustFinish: true, currentTime: LENGTH_S });
      }, LENGTH_S * 1000);
      this.report();
    }
    pause() {
      running.delete(this);
      clearTimeout(this.timer);
      this.timer = undefined;
      this.report();
    }
    async seekTo() {}
    setPlaybackRate() {}
    replace() {}
    /** Forgets it, and lets it play on. */
    remove() {}
    release() {
      clearTimeout(this.timer);
      this.timer = undefined;
    }
  }

  class AudioRecorder extends NativeObject {
    accessor id = `recorder-${++last}`;
    accessor uri: string | null = null;
    /**
     * Both the start time and the flag for recording: 0 means that it does not record.
     */
    private began = 0;

    constructor(private readonly format: Format) {
      super();
    }
    async prepareToRecordAsync() {
      // On an iPhone 64000 bits on two channels give 32000 each and pass, while 48000 give 24000
      // and throw. The uri then stays null, and record throws too.
      const { numberOfChannels, bitRate, extension } = this.format;
      // Apple's encoder refuses fewer bits a channel at this quality.
      if (system.os === 'ios' && bitRate / numberOfChannels < 32000)
        throw new Error('Failed to prepare recorder');
      this.uri = `file:///cache/Audio/${this.id}-${Date.now()}${extension}`;
    }
    record() {
      if (!this.uri) throw new Error('The recorder is not prepared');
      this.began = Date.now();
      // Android records on.
      if (system.os === 'ios') running.add(this);
    }
    getStatus() {
      return {
        canRecord: this.uri !== null,
        isRecording: this.began > 0,
        durationMillis: this.began ? Date.now() - this.began : 0,
        metering: -20,
      };
    }
    async stop() {
      this.pause();
      // Writes 9000 bytes of value 1, however long the recording took. Without preparation there
      // is no file to write.
      if (this.uri) fileAt(native, this.uri).write(Buffer.alloc(9000, 1));
    }
    pause() {
      this.began = 0;
      running.delete(this);
    }
    release() {}
  }

  return {
    expoModules: {
      ExpoAudio: {
        AudioPlayer,
        AudioRecorder,
        getRecordingPermissionsAsync: async () => system.look('microphone'),
        requestRecordingPermissionsAsync: () => system.ask('microphone'),
        setAudioModeAsync: async (mode: unknown) => system.did('sound mode', mode),
      },
    },
  };
}
