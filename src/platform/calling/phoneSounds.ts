import { createAudioPlayer } from 'expo-audio';
import InCallManager from 'react-native-incall-manager';
import type { MakePlayer } from './createEffects';
import type { MakeSounds } from './Sounds';

const makePlayer: MakePlayer = ({ filePath, pitch, startPos }, onEnd) => {
  const player = createAudioPlayer({
    uri: filePath.startsWith('/') ? `file://${filePath}` : filePath,
  });
  player.setPlaybackRate(pitch);
  if (startPos) player.seekTo(startPos / 1000);
  const listening = player.addListener('playbackStatusUpdate', ({ didJustFinish }) => {
    if (!didJustFinish) return;
    player.seekTo(0);
    onEnd();
  });
  return {
    start: async () => player.play(),
    pause: () => player.pause(),
    setVolume(volume) {
      player.volume = volume;
    },
    remove() {
      listening.remove();
      player.remove();
    },
  };
};

/** The phone's voice library lets nobody at the samples: effects are heard by the member alone. */
const unavailable = async () => {};

export const phoneSounds: MakeSounds = ({ send }) => ({
  makePlayer,
  begin: (isLoud) => InCallManager.start({ media: isLoud ? 'video' : 'audio' }),
  end: () => InCallManager.stop(),
  setMicrophone: send,
  // The library plays whatever arrives.
  play: () => {},
  switchSpeaker: async (isLoud) => InCallManager.setForceSpeakerphoneOn(isLoud),
  async getCurrentAudioRoute() {
    const { isWiredHeadsetPluggedIn } = await InCallManager.getIsWiredHeadsetPluggedIn();
    return isWiredHeadsetPluggedIn ? 'isHeadset' : 'isBuiltInSpeaker';
  },
  enableInEarMonitoring: unavailable,
  setInEarMonitoringVolume: unavailable,
  setLocalVoiceReverbPreset: unavailable,
  showBroadcastPickerView: unavailable,
  updateScreenCapture: unavailable,
  stopScreenCapture: unavailable,
});
