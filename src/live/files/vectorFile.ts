import { useEffect, useState } from 'react';
import { readText } from '@/platform/files';
import { isVectorDocument, readyToPlay, type VectorDocument } from '@/platform/vector';
import { localFiles } from './localFiles';

/** Rejects when the file can't be had, or is no animation. */
export async function readVector(url: string): Promise<VectorDocument> {
  const document = JSON.parse(await readText(await localFiles.fetch(url)));
  if (!isVectorDocument(document)) throw new Error(`There is no animation at ${url}`);
  await readyToPlay();
  return document;
}

/** An animation to be played; nothing until it is here, and when it can't be had. */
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
