import { AudioModule, AudioQuality, IOSOutputFormat } from 'expo-audio';
import { File } from 'expo-file-system';
import { isIOS } from '../os';
import { requestPermission } from '../permissions';
import { setSoundMode } from '../soundMode';
import { levelOf, type Recording, SOUND_ENDING } from './types';

const format = {
  sampleRate: 44100,
  bitRate: 32000,
  isMeteringEnabled: true,
  extension: SOUND_ENDING,
  ...(isIOS
    ? {
        // Its encoder needs 64 kbit/s for two.
        numberOfChannels: 1,
        outputFormat: IOSOutputFormat.MPEG4AAC,
        audioQuality: AudioQuality.HIGH,
      }
    : {
        numberOfChannels: 2,
        outputFormat: 'aac_adts',
        audioEncoder: 'aac',
      }),
};

const LOOK_MS = 500;

/** Otherwise an iPhone keeps playing at the ear. */
const endListening = () => setSoundMode({ allowsRecording: false, playsInSilentMode: true });

/** Starts recording. Rejects without a microphone. `onLost` runs when the system takes the microphone away later. */
export async function startRecording(onLost: () => void): Promise<Recording> {
  if ((await requestPermission('microphone')) !== 'granted')
    throw new Error('The microphone is not allowed');
  await setSoundMode({ allowsRecording: true, playsInSilentMode: true });
  try {
    return await record(onLost);
  } catch (error) {
    await endListening();
    throw error;
  }
}

async function record(onLost: () => void): Promise<Recording> {
  const recorder = new AudioModule.AudioRecorder(format as object);
  await recorder.prepareToRecordAsync();
  const watching = recorder.addListener('recordingStatusUpdate', ({ isFinished }) => {
    if (isFinished) lose();
  });
  recorder.record();
  // An iPhone pauses it without a word, such as for an alarm.
  const looking = setInterval(() => recorder.getStatus().isRecording || lose(), LOOK_MS);

  function rest() {
    clearInterval(looking);
    watching.remove();
  }
  function lose() {
    rest();
    onLost();
  }
  async function end(): Promise<File> {
    rest();
    await recorder.stop();
    const { uri } = recorder;
    recorder.release();
    await endListening();
    if (!uri) throw new Error('Nothing was recorded');
    return new File(uri);
  }

  return {
    level: () => levelOf(recorder.getStatus().metering ?? Number.NEGATIVE_INFINITY),
    async keep(path) {
      const sound = await end();
      await sound.copy(new File(`file://${path}`), { overwrite: true });
      // The next recording may replace the copy. Players go on with the recorder's own file.
      return sound.uri;
    },
    drop: () =>
      void end()
        .then((sound) => sound.delete())
        .catch(() => {}),
  };
}
