import { createReverb } from './reverb';

export type Mixer = ReturnType<typeof createMixer>;

/** The member's voice and the sounds of the device, as the channel hears them and as the member does. */
export function createMixer() {
  const context = new AudioContext();
  const channel = context.createMediaStreamDestination();
  const voice = createReverb(context);
  voice.end.connect(channel);

  const ownEar = context.createGain();
  ownEar.gain.value = 0;
  voice.end.connect(ownEar).connect(context.destination);

  const captured = context.createGain();
  captured.connect(channel);

  return {
    context,
    channel,
    voice,
    /** Lets members hear themselves. */
    ownEar,
    /** What comes from elsewhere on the device. */
    captured,
    track: channel.stream.getAudioTracks()[0],
    close: () => void context.close(),
  };
}
