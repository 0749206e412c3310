import { emitDeviceEvent } from '../deviceEvents';
import { keptBlob } from '../files/blobs';
import type { MakePlayer } from './createEffects';
import type { MakeSounds } from './Sounds';

/** Mixes the member's voice with effects and other sounds of the device. */
function createMixer() {
  const context = new AudioContext();
  const channel = context.createMediaStreamDestination();
  const ownEar = context.createGain();
  ownEar.gain.value = 0;
  ownEar.connect(context.destination);
  const captured = context.createGain();
  captured.connect(channel);
  return { context, channel, ownEar, captured };
}

export const browserSounds: MakeSounds = (send) => {
  let mixer: ReturnType<typeof createMixer> | undefined;
  let microphone: MediaStreamTrack | undefined;
  let voice: MediaStreamAudioSourceNode | undefined;
  let capture: MediaStream | undefined;
  let earVolume = 1;
  let players: HTMLAudioElement[] = [];

  function sendVoice() {
    voice?.disconnect();
    voice = undefined;
    if (!microphone || !mixer) return send(microphone);
    voice = mixer.context.createMediaStreamSource(new MediaStream([microphone]));
    voice.connect(mixer.channel);
    voice.connect(mixer.ownEar);
    send(mixer.channel.stream.getAudioTracks()[0]);
  }

  /** Most calls never need it: then the microphone goes out as it is. */
  function mix() {
    if (mixer) return mixer;
    mixer = createMixer();
    sendVoice();
    return mixer;
  }

  const makePlayer: MakePlayer = ({ filePath, publish, pitch, pan, startPos }, onEnd) => {
    const { context, channel } = mix();
    const blob = keptBlob(filePath);
    const element = new Audio();
    element.crossOrigin = 'anonymous';
    element.src = blob ? URL.createObjectURL(blob) : filePath;
    element.playbackRate = pitch;
    element.preservesPitch = false;
    element.currentTime = startPos / 1000;
    element.onended = onEnd;
    const volume = context.createGain();
    const source = context.createMediaElementSource(element);
    source.connect(new StereoPannerNode(context, { pan })).connect(volume);
    volume.connect(context.destination);
    if (publish) volume.connect(channel);
    return {
      // A sound that cannot be loaded is as good as one that has ended.
      start: () => void element.play().catch(onEnd),
      pause: () => element.pause(),
      setVolume(value) {
        volume.gain.value = value;
      },
      remove() {
        element.onended = null;
        element.pause();
        volume.disconnect();
        if (blob) URL.revokeObjectURL(element.src);
      },
    };
  };

  async function stopScreenCapture() {
    if (!capture) return;
    for (const track of capture.getTracks()) track.stop();
    capture = undefined;
    emitDeviceEvent('AgoraStopScreenCapture', undefined);
  }

  const silence = () => {
    for (const player of players) player.srcObject = null;
    players = [];
  };

  return {
    makePlayer,
    begin() {},
    end() {
      silence();
      stopScreenCapture();
      mixer?.context.close();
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

    // The system chooses where a page's sound comes out, and keeps it to itself.
    switchSpeaker: async () => {},
    getCurrentAudioRoute: async () => 'isSystemRoute',
    async enableInEarMonitoring(isOn) {
      if (isOn || mixer) mix().ownEar.gain.value = isOn ? earVolume : 0;
    },
    async setInEarMonitoringVolume(volume) {
      earVolume = volume / 100;
      if (mixer?.ownEar.gain.value) mixer.ownEar.gain.value = earVolume;
    },
    setLocalVoiceReverbPreset: async () => {},

    async showBroadcastPickerView() {
      capture = await navigator.mediaDevices.getDisplayMedia({ video: true, audio: true });
      const [track] = capture.getAudioTracks();
      if (!track) return stopScreenCapture();
      track.onended = stopScreenCapture;
      const { context, captured } = mix();
      context.createMediaStreamSource(new MediaStream([track])).connect(captured);
      emitDeviceEvent('AgoraStartScreenCapture', undefined);
    },
    async updateScreenCapture(volume) {
      if (mixer) mixer.captured.gain.value = volume / 100;
    },
    stopScreenCapture,
  };
};
