import { useEffect, useState } from 'react';
import { readText } from '@/platform/files';
import { isVectorDocument, readyToPlay, type VectorDocument } from '@/platform/vector';
import { localFiles } from './localFiles';

/** A lively room plays the same few again and again. */
const KEPT = 6;
const FAILED_MS = 30_000;
const latest = new Map<string, Promise<VectorDocument>>();

async function animationIn(file: string): Promise<VectorDocument> {
  const document = JSON.parse(await readText(file));
  if (!isVectorDocument(document)) throw new Error(`There is no animation in ${file}`);
  return document;
}

async function read(url: string): Promise<VectorDocument> {
  const file = await localFiles.fetch(url);
  const document = await animationIn(file).catch(async () =>
    animationIn(await localFiles.fetchAnew(url)),
  );
  await readyToPlay(document);
  return document;
}

/** Rejects when the file can't be loaded or is no animation. It can be retried after a while. */
export function readVector(url: string): Promise<VectorDocument> {
  const known = latest.get(url) ?? read(url);
  if (!latest.has(url)) known.catch(() => setTimeout(() => latest.delete(url), FAILED_MS));
  latest.delete(url);
  latest.set(url, known);
  for (const old of [...latest.keys()].slice(0, -KEPT)) latest.delete(old);
  return known;
}

/** An animation to play; missing until it is loaded, and after a failure. */
export function useVector(url?: string): VectorDocument | undefined {
  const [read, setRead] = useState<{ url: string; document: VectorDocument }>();
  useEffect(() => {
    if (!url) return;
    let isGone = false;
    readVector(url).then(
      (document) => isGone || setRead({ url, document }),
      () => {},
    );
    return () => {
      isGone = true;
    };
  }, [url]);
  return read && read.url === url ? read.document : undefined;
}
