import { createReverb } from './reverb';

export type Mixer = ReturnType<typeof createMixer>;

/** Mixes the member's voice with the device's sounds, for the channel and for the member. */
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
    /** The sound of other apps or pages. */
    captured,
    track: channel.stream.getAudioTracks()[0],
    close: () => void context.close(),
  };
}
