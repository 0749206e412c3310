/*
 * Runs the background sound of a room, either one looping song or the sound of the phone. `play`
 * and `stop` change the state first and then tell the engine. The phone's sound counts as playing
 * only once the engine reports the capture, and that event ends the song. For a host, a song may
 * also start by itself when the room opens.
 */
import { createSlice } from '@/core/createSlice';
import { EventBus } from '@/core/EventBus';
import { oneOf } from '@/core/oneOf';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { CallEngine } from '@/media/calling/CallEngine';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import type { LiveRoom } from '../room/Room';

/**
 * Merges `music` into the room's parts, with its type taken from what `createMusic` returns.
 */
declare module '../room/Room' {
  interface RoomParts {
    music: ReturnType<typeof createMusic>;
  }
}

export interface Song {
  name: string;
  music_url: string;
  img_url?: string;
  /** From 0 to 100. */
  volume?: number;
}

interface Music {
  /** A looping song: for everybody, or as a preview for the host. */
  musicPlaying?: { item: Song; soundId: number; publish: boolean };
  /** The room hears the phone's sound. */
  playingFromPhoneSource: boolean;
  /** The volume of the phone's sound. */
  volume: number;
  /** The music started by itself. */
  showAutoPlayHint: boolean;
}

/** Quieter than a voice. */
const SONG_VOLUME = 40;
const PHONE_VOLUME = 15;

const engine = () => CallEngine.sharedInstance();

/** The host's background music. */
export function createMusic(room: LiveRoom) {
  const state = createSlice<Music>({
    playingFromPhoneSource: false,
    volume: PHONE_VOLUME,
    showAutoPlayHint: false,
  });
  const fail = () => {
    // The engine may fail after the room has closed, when there is nowhere left to show a hint.
    if (room.isOpen) room.handleShowAppHint({ icon: 'icon_report', text: Strings.musicNotPlayed });
  };

  function stop(): void {
    const { musicPlaying } = state.get();
    if (!musicPlaying) return;
    // With the state emptied first, a second `stop` does nothing, and a late failure of this song
    // gives no hint.
    state.change({ musicPlaying: undefined });
    quietly(() => engine().stopEffectBySoundId(musicPlaying.soundId));
  }

  async function play(item: Song, publish: boolean, isAutoPlay = false): Promise<void> {
    // This must come before the new song is stored: `stop` takes the old song's `soundId` from the
    // state, and without it the old loop would play on.
    stop();
    if (state.get().playingFromPhoneSource) quietly(engine().stopScreenCapture);
    const musicPlaying = { item, publish, soundId: Math.floor(Date.now() / 1000) };
    state.change({ musicPlaying, showAutoPlayHint: isAutoPlay });
    const { soundId } = musicPlaying;
    // The default applies only if the volume is missing; a volume of 0 stays 0.
    const { music_url: filePath, volume: gain = SONG_VOLUME } = item;
    try {
      await engine().playAudioEffect({ soundId, filePath, gain, publish, loopCount: -1 });
    } catch {
      // Compares the object, not the song. If the same song was started again meanwhile, its new
      // record differs, and this old failure must not remove it.
      if (state.get().musicPlaying !== musicPlaying) return;
      state.change({ musicPlaying: undefined });
      fail();
    }
  }

  /** Opens the dialog to share the phone's sound. */
  async function playPhone(): Promise<void> {
    if ((await engine().getCurrentAudioRoute()) === 'isBuiltInSpeaker') {
      // The microphone would pick it up again.
      const text = Strings.angelRadioView_replayKitHint;
      room.handleShowAppHint({ icon: 'icon_report', text });
      EventBus.emit('PhoneSoundWouldEcho');
      return;
    }
    // This only opens the dialog. The host may still turn it down, so the state waits for
    // `AgoraStartScreenCapture`.
    await engine().showBroadcastPickerView().catch(fail);
  }
  function setPhoneVolume(volume: number): void {
    state.change({ volume });
    quietly(() => engine().updateScreenCapture(volume));
  }

  async function begin(): Promise<void> {
    const { enabled, autoEnabled } = session.config?.play_music_config ?? {};
    if (!enabled || !autoEnabled) return;
    const songs = (await FirebaseManager.sharedInstance().getRadioMusicList()) || [];
    const song = oneOf(songs);
    // The list takes time to load. By now the host may have closed the room or chosen a song,
    // which must not be replaced.
    if (song && room.isOpen && !state.get().musicPlaying) await play(song, true, true);
  }

  if (room.isHost) {
    room.hear({
      AgoraStartScreenCapture() {
        // The song goes first, so that the two don't sound together. The volume then returns to 15
        // at each new capture, whatever the slider showed before.
        stop();
        state.change({ playingFromPhoneSource: true });
        setPhoneVolume(PHONE_VOLUME);
      },
      AgoraStopScreenCapture: () => state.change({ playingFromPhoneSource: false }),
    });
    room.whenOpen(() => quietly(begin));
  }

  return {
    ...state,
    play,
    playPhone,
    setPhoneVolume,
    stop,
    stopPhone: () => quietly(engine().stopScreenCapture),
    // Hides the hint only; the song plays on.
    dismissAutoPlayHint: () => state.change({ showAutoPlayHint: false }),
  };
}
