import { AudioModule, AudioQuality, IOSOutputFormat } from 'expo-audio';
import { File } from 'expo-file-system';
import { isIOS } from '../os';
import { requestPermission } from '../permissions';
import { setSoundMode } from '../soundMode';
import { levelOf, type Recording } from './types';

const format = {
  sampleRate: 44100,
  bitRate: 32000,
  isMeteringEnabled: true,
  ...(isIOS
    ? {
        extension: '.m4a',
        // Its encoder takes two only from 64 kbit/s on.
        numberOfChannels: 1,
        outputFormat: IOSOutputFormat.MPEG4AAC,
        audioQuality: AudioQuality.HIGH,
      }
    : {
        extension: '.aac',
        numberOfChannels: 2,
        outputFormat: 'aac_adts',
        audioEncoder: 'aac',
      }),
};

/** Otherwise an iPhone goes on playing through the small speaker at the ear. */
const endListening = () => setSoundMode({ allowsRecording: false, playsInSilentMode: true });

/**
 * Starts to record; rejects when the member or the phone gives no microphone. `onLost` runs when the system takes
 * it away later.
 */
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
    if (isFinished) onLost();
  });
  recorder.record();

  async function end(): Promise<File> {
    watching.remove();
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
      // The recorder's own file has the ending that an iPhone's player asks for, so that one is played.
      await sound.copy(new File(`file://${path}`), { overwrite: true });
      return sound.uri;
    },
    drop: () =>
      void end()
        .then((sound) => sound.delete())
        .catch(() => {}),
  };
}
