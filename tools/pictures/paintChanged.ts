import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { Worker } from 'node:worker_threads';
import { fontFiles } from './text';

export interface Painting {
  file: string;
  /** Each frame as SVG. */
  frames: string[];
  /** Points of light for each point of the picture. */
  scale: number;
  /** In all its colours, at the cost of a large file. */
  exact?: boolean;
}

const painter = './tools/pictures/paint.mjs';
const records = '.cache/painted';

/** Paints into the folder what has changed since the last time, and removes what is no longer wanted. */
export async function paintChanged(folder: string, paintings: Painting[]) {
  for (const needed of [folder, records]) mkdirSync(needed, { recursive: true });
  const recorded = join(records, `${folder.replace('/', '-')}.json`);
  const before = existsSync(recorded) ? JSON.parse(readFileSync(recorded, 'utf8')) : {};
  const way = [painter, './tools/pictures/gif.mjs']
    .map((tool) => readFileSync(tool, 'utf8'))
    .join('');
  const now = Object.fromEntries(
    paintings.map(({ file, frames }) => [
      file,
      createHash('sha1').update(way).update(frames.join('')).digest('base64'),
    ]),
  );
  const there = new Set(readdirSync(folder));
  for (const file of there)
    if (/\.(png|gif)$/.test(file) && !(file in now)) rmSync(join(folder, file));
  await paint(
    folder,
    paintings.filter(({ file }) => before[file] !== now[file] || !there.has(file)),
  );
  writeFileSync(recorded, JSON.stringify(now));
}

async function paint(folder: string, paintings: Painting[]) {
  // The longest work comes last in the list and is taken first, so that it doesn't keep the others waiting.
  const rest = [...paintings].sort((a, b) => work(a) - work(b));
  const hands = Math.min(availableParallelism(), rest.length);
  await Promise.all(Array.from({ length: hands }, () => paintUntilDone(folder, rest)));
}

const work = ({ frames, scale }: Painting) =>
  frames.reduce((sum, { length }) => sum + length, 0) * scale * scale;

function paintUntilDone(folder: string, rest: Painting[]) {
  return new Promise<void>((resolve, reject) => {
    const worker = new Worker(painter);
    const next = () => {
      const painting = rest.pop();
      if (painting)
        worker.postMessage({ ...painting, file: join(folder, painting.file), fontFiles });
      else worker.terminate().then(() => resolve(), reject);
    };
    worker.on('message', next).on('error', reject);
    next();
  });
}
