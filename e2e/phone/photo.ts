import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Transformer } from '@napi-rs/image';

const scene = join(__dirname, '..', '..', 'assets', 'drawn', 'icon.png');
const START = 2;
const NOTES = 0xffe1;

/** The camera's notes in each photo. */
const takenAt = 'Exif: taken at 25.0330, 121.5654';

/** A photo as a camera writes it, with notes of its own in it. */
export async function takePhoto(): Promise<Buffer> {
  const picture = await new Transformer(readFileSync(scene)).resize(800, 800).jpeg(80);
  const head = Buffer.alloc(4);
  head.writeUInt16BE(NOTES);
  head.writeUInt16BE(takenAt.length + 2, 2);
  const notes = Buffer.concat([head, Buffer.from(takenAt)]);
  return Buffer.concat([picture.subarray(0, START), notes, picture.subarray(START)]);
}

/** The same drawn anew, as when it is made smaller: the notes are lost. */
export function withoutNotes(picture: Buffer): Buffer {
  if (picture.readUInt16BE(START) !== NOTES) return picture;
  const end = START + 2 + picture.readUInt16BE(START + 2);
  return Buffer.concat([picture.subarray(0, START), picture.subarray(end)]);
}
