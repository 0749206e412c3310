const MAGIC = Buffer.from([0x1a, 0x45, 0xdf, 0xa3]);
/** These only hold other elements, which follow one by one. */
const holders = [0x18538067, 0x1f43b675, 0xa0];
/** The start of the next sounds, and each sound with its distance from there, in milliseconds. */
const BEGIN = 0xe7;
const sounds = [0xa3, 0xa1];

/** The length of a browser's recording, which only its last sound tells. Undefined for other files. */
export function webmSeconds(bytes: Buffer): number | undefined {
  if (!bytes.subarray(0, MAGIC.length).equals(MAGIC)) return undefined;
  let at = 0;
  const read = (length: number, value = 0) => {
    // A file may say anything of its own lengths.
    const end = Math.min(at + length, bytes.length);
    for (; at < end; at += 1) value = value * 256 + (bytes[at] ?? 0);
    return value;
  };
  /** A number's first byte says by its leading zeros how many more belong to it. */
  const readOpen = (keepsMark: boolean) => {
    const first = read(1);
    const more = Math.clz32(first) - 24;
    return read(more, keepsMark ? first : first & (0x7f >> more));
  };

  let begin = 0;
  let last = 0;
  while (at < bytes.length) {
    const id = readOpen(true);
    const size = readOpen(false);
    const next = at + size;
    if (holders.includes(id)) continue;
    if (id === BEGIN) begin = read(size);
    if (sounds.includes(id)) {
      // The number of the track comes first.
      at += 1;
      last = begin + read(2);
    }
    at = next;
  }
  return last / 1000;
}
