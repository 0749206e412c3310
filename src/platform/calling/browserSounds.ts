/*
 * Produces and mixes the sounds of a call with Web Audio and media elements. While only the
 * microphone is needed, its own track is sent; the first effect, screen sound, reverb or in-ear
 * request creates a mixer, whose track then takes its place. Published effects and captured sound
 * register in `shared`, which decides whether anything is sent while the microphone is closed.
 * `end` closes the mixer, and a later need creates another.
 */
import { emitDeviceEvent } from '../deviceEvents';
import { keptBlob } from '../files/blobs';
import { createCapture } from './createCapture';
import type { MakePlayer } from './createEffects';
import { createMixer, type Mixer } from './createMixer';
import type { MakeSounds } from './Sounds';

/** The member chooses a page or a screen, and may leave out its sound. */
async function openScreen(wanted: MediaStreamConstraints): Promise<MediaStream> {
  const screen = await navigator.mediaDevices.getDisplayMedia(wanted);
  if (screen.getAudioTracks().length > 0) return screen;
  // Without this the capture would go on although the caller gets only an error.
  for (const track of screen.getTracks()) track.stop();
  throw new Error('What was chosen has no sound');
}

export const browserSounds: MakeSounds = ({ send, share }) => {
  let mixer: Mixer | undefined;
  let microphone: MediaStreamTrack | undefined;
  let voice: MediaStreamAudioSourceNode | undefined;
  /** The sounds sent beside the voice. */
  const shared = new Set<unknown>();
  let earVolume = 1;
  let room = 0;
  let players: HTMLAudioElement[] = [];

  function sendVoice() {
    // The earlier source must go first, or a replaced microphone would still feed the mixer.
    voice?.disconnect();
    voice = undefined;
    if (!mixer) return send(microphone);
    if (microphone) {
      voice = mixer.context.createMediaStreamSource(new MediaStream([microphone]));
      voice.connect(mixer.voice.start);
    }
    // With a closed microphone the mix is sent only while something is shared; otherwise the
    // channel gets no track at all.
    send(microphone || shared.size > 0 ? mixer.track : undefined);
  }

  /** Created when needed: most calls send the microphone as it is. */
  function mix() {
    if (mixer) return mixer;
    mixer = createMixer();
    mixer.voice.setRoom(room);
    // Moves a microphone that was already sent directly over to the new mixer.
    sendVoice();
    return mixer;
  }

  function setShared(sound: unknown, isShared: boolean) {
    // Makes repeated calls harmless: `remove` also comes here for players that never started or
    // are not published.
    if (shared.has(sound) === isShared) return;
    if (isShared) shared.add(sound);
    else shared.delete(sound);
    share(shared.size > 0);
    sendVoice();
  }

  const makePlayer: MakePlayer = ({ filePath, publish, pitch, pan, startPos }, onEnd) => {
    const { context, channel } = mix();
    const blob = keptBlob(filePath);
    const element = new Audio();
    // Web Audio gives only silence for a sound from another origin that was loaded without CORS.
    element.crossOrigin = 'anonymous';
    element.src = blob ? URL.createObjectURL(blob) : filePath;
    element.playbackRate = pitch;
    // Lets the rate change the pitch too: 2 plays twice as fast and an octave higher.
    element.preservesPitch = false;
    // Milliseconds become seconds: 1500 starts at 1.5.
    element.currentTime = startPos / 1000;
    element.onended = onEnd;
    const volume = context.createGain();
    const source = context.createMediaElementSource(element);
    source.connect(new StereoPannerNode(context, { pan })).connect(volume);
    volume.connect(context.destination);
    // Branches off behind the gain, so `setVolume` changes what the member and the channel hear
    // alike.
    if (publish) volume.connect(channel);
    return {
      async start() {
        if (publish) setShared(element, true);
        await element.play();
      },
      pause: () => element.pause(),
      setVolume(value) {
        volume.gain.value = value;
      },
      remove() {
        element.onended = null;
        element.pause();
        volume.disconnect();
        setShared(element, false);
        if (blob) URL.revokeObjectURL(element.src);
      },
    };
  };

  const screen = createCapture((stream) => {
    const [track] = stream?.getAudioTracks() ?? [];
    if (track) {
      // Fires when the member ends the sharing in the browser's own controls. Stopping the track
      // from code fires no such event, so `close` does not call itself.
      track.onended = screen.close;
      const { context, captured } = mix();
      context.createMediaStreamSource(new MediaStream([track])).connect(captured);
    }
    setShared(screen, Boolean(track));
    emitDeviceEvent(track ? 'AgoraStartScreenCapture' : 'AgoraStopScreenCapture', undefined);
  }, openScreen);

  const silence = () => {
    for (const player of players) player.srcObject = null;
    players = [];
  };

  return {
    makePlayer,
    begin() {},
    end() {
      silence();
      screen.close();
      mixer?.close();
      mixer = undefined;
    },
    setMicrophone(track) {
      microphone = track;
      sendVoice();
    },
    play(tracks) {
      silence();
      players = tracks.map((track) => {
        track.addEventListener('unmute', () => emitDeviceEvent('AgoraAudioFrame', undefined));
        const player = new Audio();
        player.srcObject = new MediaStream([track]);
        player.autoplay = true;
        return player;
      });
    },

    // The system alone chooses the output of a page's sound.
    switchSpeaker: async () => {},
    getCurrentAudioRoute: async () => 'isSystemRoute',
    async enableInEarMonitoring(isOn) {
      // Switching off needs no mixer, so none is created for it.
      if (isOn || mixer) mix().ownEar.gain.value = isOn ? earVolume : 0;
    },
    async setInEarMonitoringVolume(volume) {
      // Percent become a gain: 40 gives 0.4, which also serves the next switching on.
      earVolume = volume / 100;
      if (mixer?.ownEar.gain.value) mixer.ownEar.gain.value = earVolume;
    },
    async setLocalVoiceReverbPreset(preset) {
      room = preset;
      if (room || mixer) mix().voice.setRoom(room);
    },

    showBroadcastPickerView: () => screen.open({ video: true, audio: true }),
    async updateScreenCapture(volume) {
      if (mixer) mixer.captured.gain.value = volume / 100;
    },
    stopScreenCapture: async () => screen.close(),
  };
};
