const RATE = 8000;
const VOLUME = 0.25;

/** A sound to try players with: a tone of so many seconds, as an address. */
export function hum(seconds: number, pitch: number): string {
  const length = RATE * seconds;
  const view = new DataView(new ArrayBuffer(44 + length));
  const write = (at: number, text: string) => {
    for (let place = 0; place < text.length; place++)
      view.setUint8(at + place, text.charCodeAt(place));
  };
  write(0, 'RIFF');
  view.setUint32(4, 36 + length, true);
  write(8, 'WAVEfmt ');
  view.setUint32(16, 16, true);
  view.setUint16(20, 1, true);
  view.setUint16(22, 1, true);
  view.setUint32(24, RATE, true);
  view.setUint32(28, RATE, true);
  view.setUint16(32, 1, true);
  view.setUint16(34, 8, true);
  write(36, 'data');
  view.setUint32(40, length, true);
  for (let place = 0; place < length; place++)
    view.setUint8(44 + place, 128 + 127 * VOLUME * Math.sin((2 * Math.PI * pitch * place) / RATE));
  return URL.createObjectURL(new Blob([view], { type: 'audio/wav' }));
}
