import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import InCallManager from 'react-native-incall-manager';
import { appState } from '../appState';
import { isAndroid } from '../os';
import { askForHeadset } from '../permissions/askForHeadset';
import { playerEnd } from '../playerEnd';
import { isSoundTaken, takeSound } from '../soundMode';
import type { MakePlayer } from './createEffects';
import type { LentSound } from './relayProtocol';
import type { MakeSounds } from './Sounds';

/** The phone's voice library offers no access to samples, so sounds for the channel are lent to the others. */
const playerMaker =
  (lend: (sound?: LentSound) => void): MakePlayer =>
  ({ filePath, pitch, startPos, publish, gain, loopCount }, onEnd) => {
    const player = createAudioPlayer(
      { uri: filePath.startsWith('/') ? `file://${filePath}` : filePath },
      // Otherwise the end of the sound would also silence the voices on an iPhone.
      { keepAudioSessionActive: true },
    );
    player.setPlaybackRate(pitch);
    if (startPos) player.seekTo(startPos / 1000);
    let isAtEnd = false;
    const listening = player.addListener('playbackStatusUpdate', ({ didJustFinish }) => {
      if (!didJustFinish) return;
      isAtEnd = true;
      onEnd();
    });
    const end = playerEnd(player, listening);
    const sound = { address: filePath, gain, loops: loopCount !== 0 };
    const tell = (isHeard: boolean) => publish && lend(isHeard ? sound : undefined);
    return {
      async start() {
        if (isAtEnd) player.seekTo(0);
        isAtEnd = false;
        player.play();
        tell(true);
      },
      pause() {
        player.pause();
        tell(false);
      },
      setVolume(volume) {
        player.volume = volume;
      },
      remove() {
        end();
        tell(false);
      },
    };
  };

const unavailable = async () => {};

/** Whether the joined channel plays through the loudspeaker by default. */
let isLoudAtFirst = false;

let lastStep: Promise<void> = Promise.resolve();

/** In order, since each step depends on the previous mode. */
function inTurn(step: () => unknown): Promise<void> {
  lastStep = lastStep.then(async () => void (await step())).catch(() => {});
  return lastStep;
}

export const phoneSounds: MakeSounds = ({ send, lend }) => ({
  makePlayer: playerMaker(lend),
  begin(isLoud) {
    isLoudAtFirst = isLoud;
    takeSound(true);
    // A hidden app can't ask, and the voices must not wait.
    if (appState() === 'active') inTurn(askForHeadset);
    // A room's music goes on with its voices while the phone is locked.
    const mode = { playsInSilentMode: true, shouldPlayInBackground: true };
    // After the channel Android returns to this mode, which must not be the ear speaker, as it is after ringing. On an
    // iPhone this would close the microphone that a call is opening.
    if (isLoud || isAndroid) inTurn(() => setAudioModeAsync(mode));
    inTurn(() => InCallManager.start({ media: isLoud ? 'video' : 'audio' }));
  },
  end() {
    inTurn(() => InCallManager.stop());
    takeSound(false);
  },
  setMicrophone: send,
  // The library does this by itself.
  play: () => {},
  async switchSpeaker(isLoud) {
    // Without a channel Android would enter call mode, and never leave it.
    if (!isSoundTaken()) return;
    // Without the loudspeaker a call uses the headset, if there is one. `false` would force the ear speaker; only
    // undefined, which the library's types lack, lets the phone choose.
    const off = isLoudAtFirst ? false : (undefined as unknown as boolean);
    await inTurn(() => InCallManager.setForceSpeakerphoneOn(isLoud || off));
  },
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
