/*
 * Records the microphone in a browser and measures its loudness meanwhile. One stream feeds both
 * the recorder and the analyser, and the recorder's stop releases both.
 */
import { keepBlob } from '../files/blobs';
import { levelOf, type Recording } from './types';

const BITS_PER_SECOND = 32000;

export async function startRecording(onLost: () => void): Promise<Recording> {
  const microphone = await navigator.mediaDevices.getUserMedia({ audio: true });
  const recorder = new MediaRecorder(microphone, { audioBitsPerSecond: BITS_PER_SECOND });
  const meter = new AudioContext();
  const analyser = meter.createAnalyser();
  meter.createMediaStreamSource(microphone).connect(analyser);
  const samples = new Float32Array(analyser.fftSize);

  // `start` gets no time slice, so the data comes in one piece at the stop: `keep` has to call
  // `end` before it waits for this.
  const sound = new Promise<Blob>((resolve) => {
    recorder.ondataavailable = ({ data }) => resolve(data);
  });
  let isWanted = true;
  // Also runs when the microphone is unplugged or forbidden; the recording until then is kept.
  recorder.onstop = () => {
    for (const track of microphone.getTracks()) track.stop();
    meter.close();
    if (isWanted) onLost();
  };
  recorder.start();

  function end() {
    // Set before the stop, so that `onstop` doesn't report a loss.
    isWanted = false;
    if (recorder.state !== 'inactive') recorder.stop();
  }

  return {
    level() {
      analyser.getFloatTimeDomainData(samples);
      const power = samples.reduce((sum, sample) => sum + sample * sample, 0) / samples.length;
      // Samples of 0.1 have a power of 0.01, which is -20 dB and a level of about 0.71. Pure
      // silence gives minus infinity, and so 0.
      return levelOf(10 * Math.log10(power));
    },
    async keep(path) {
      end();
      keepBlob(path, await sound);
      return URL.createObjectURL(await sound);
    },
    drop: end,
  };
}
