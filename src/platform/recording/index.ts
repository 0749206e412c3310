import { AudioModule, AudioQuality, IOSOutputFormat } from 'expo-audio';
import { File } from 'expo-file-system';
import { isIOS } from '../os';
import { requestPermission } from '../permissions';
import { setSoundMode } from '../soundMode';
import { levelOf, type Recording } from './types';

const format = {
  sampleRate: 44100,
  numberOfChannels: 2,
  bitRate: 32000,
  isMeteringEnabled: true,
  ...(isIOS
    ? {
        extension: '.m4a',
        outputFormat: IOSOutputFormat.MPEG4AAC,
        audioQuality: AudioQuality.HIGH,
      }
    : { extension: '.aac', outputFormat: 'aac_adts', audioEncoder: 'aac' }),
};

/**
 * Starts to record; rejects when the member or the phone gives no microphone. `onLost` runs when the system takes
 * it away later.
 */
export async function startRecording(onLost: () => void): Promise<Recording> {
  if ((await requestPermission('microphone')) !== 'granted')
    throw new Error('The microphone is not allowed');
  await setSoundMode({ allowsRecording: true, playsInSilentMode: true });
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
    // Otherwise an iPhone goes on playing through the small speaker at the ear.
    await setSoundMode({ allowsRecording: false, playsInSilentMode: true });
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
