/** The length and loudness of the echo in each room. */
const rooms: Readonly<Record<number, { seconds: number; loudness: number }>> = {
  1: { seconds: 0.5, loudness: 0.35 },
  2: { seconds: 1.2, loudness: 0.45 },
  3: { seconds: 2.4, loudness: 0.55 },
  4: { seconds: 4.5, loudness: 0.7 },
};

/** The echo of the walls: fading noise, different for each ear. */
function echoOf(context: BaseAudioContext, seconds: number): AudioBuffer {
  const length = Math.round(seconds * context.sampleRate);
  const echo = context.createBuffer(2, length, context.sampleRate);
  for (const ear of [0, 1]) {
    const samples = echo.getChannelData(ear);
    for (let i = 0; i < length; i++) {
      samples[i] = (Math.random() * 2 - 1) * (1 - i / length) ** 3;
    }
  }
  return echo;
}

/** Adds the echo of a room to a voice. */
export function createReverb(context: BaseAudioContext) {
  const start = context.createGain();
  const end = context.createGain();
  start.connect(end);
  let stop = () => {};

  return {
    start,
    end,
    /** 0 is off; higher rooms are larger. */
    setRoom(preset: number): void {
      stop();
      stop = () => {};
      const room = rooms[preset];
      if (!room) return;
      const walls = new ConvolverNode(context, { buffer: echoOf(context, room.seconds) });
      const loudness = new GainNode(context, { gain: room.loudness });
      start.connect(walls).connect(loudness).connect(end);
      stop = () => {
        start.disconnect(walls);
        loudness.disconnect();
      };
    },
  };
}
