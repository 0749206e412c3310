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

/** The phone's voice library lets nobody at the samples: what the channel is to hear is lent to the others. */
const playerMaker =
  (lend: (sound?: LentSound) => void): MakePlayer =>
  ({ filePath, pitch, startPos, publish, gain, loopCount }, onEnd) => {
    const player = createAudioPlayer(
      { uri: filePath.startsWith('/') ? `file://${filePath}` : filePath },
      // Otherwise an iPhone silences the voices as well when the sound ends.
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

/** Where the voices of the joined channel come out by themselves. */
let isLoudAtFirst = false;

let lastStep: Promise<void> = Promise.resolve();

/** Each step builds on how the phone plays since the last one. */
function inTurn(step: () => unknown): Promise<void> {
  lastStep = lastStep.then(async () => void (await step())).catch(() => {});
  return lastStep;
}

export const phoneSounds: MakeSounds = ({ send, lend }) => ({
  makePlayer: playerMaker(lend),
  begin(isLoud) {
    isLoudAtFirst = isLoud;
    takeSound(true);
    // Nobody answers out of view, and the voices must not wait.
    if (appState() === 'active') inTurn(askForHeadset);
    // A room's music goes on with its voices when the phone is locked.
    const mode = { playsInSilentMode: true, shouldPlayInBackground: true };
    // Android plays after the channel as it did before, which must not be at the ear: there it may have rung until now. An
    // iPhone would close the microphone that a call opens meanwhile.
    if (isLoud || isAndroid) inTurn(() => setAudioModeAsync(mode));
    inTurn(() => InCallManager.start({ media: isLoud ? 'video' : 'audio' }));
  },
  end() {
    inTurn(() => InCallManager.stop());
    takeSound(false);
  },
  setMicrophone: send,
  // The library plays whatever arrives.
  play: () => {},
  async switchSpeaker(isLoud) {
    // Android would go into a call by it, and nobody would end that.
    if (!isSoundTaken()) return;
    // Without the loudspeaker a call belongs into the headset, if the member wears one. "Off" would mean the phone's own
    // ear; only nothing, which the library's types leave out, lets the phone choose.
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
