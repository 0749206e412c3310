import { Once } from '@/api/route';
import { Constants } from '@/core/Constants';
import { createWaiting, placeOf, type Waiting } from '@/core/createWaiting';
import type { ArticleJson } from '@/models/ArticleJson';
import type { Voice } from '@/models/user/personFields';
import { addressOf, hasFile, keepFile } from '@/platform/files';
import { SOUND_ENDING } from '@/platform/recording/types';
import { CLIP_FILE, type Draft } from './Draft';

/** A post that is being written or sent, as the device keeps it over an end of the app. */
export interface KeptPost extends Waiting {
  /** A post of the member's that they change; without it they write a new one. */
  readonly post?: ArticleJson;
  readonly language?: number;
  /** Missing after Discard, while the post that was sent last may still have arrived. */
  readonly draft?: Draft;
  /** How it was sent last: the idempotency key, and whether the draft is still the same. */
  readonly sent?: { readonly key: string; readonly isPublic: boolean; readonly isCurrent: boolean };
}

const posts = createWaiting<KeptPost>(Constants.KEPT_POSTS);

/** The names of kept files by the addresses that show or play them. */
const names = new Map<string, string>();

/** Whether the file is on this device, and not at the service. */
export const isLocal = (address = ''): boolean => address !== '' && !/^https?:/.test(address);

/** The draft with other addresses for its files on this device. A file that has none leaves it. */
async function moved(
  draft: Draft,
  other: (address: string, ending: string) => Promise<string | undefined>,
): Promise<Draft> {
  const find = async (address: string | undefined, ending: string) =>
    address && isLocal(address) ? other(address, ending).catch(() => undefined) : address;
  const url = await find(draft.voice?.asset?.url, SOUND_ENDING);
  return {
    ...draft,
    picture: await find(draft.picture, '.jpg'),
    voice: url ? { ...draft.voice, asset: { url } } : undefined,
  };
}

/** Keeps a copy of the file: cameras and recorders write into folders that the system empties. */
async function nameOf(address: string, ending: string): Promise<string> {
  const known = names.get(address);
  if (known) return known;
  const name = `post-${new Once().key}${ending}`;
  await keepFile(address, placeOf(name));
  names.set(address, name);
  return name;
}

async function addressFor(name: string): Promise<string | undefined> {
  const place = placeOf(name);
  if (!(await hasFile(place))) return undefined;
  const address = addressOf(place);
  names.set(address, name);
  return address;
}

/** The file from which a recording is uploaded. */
export const recordingOf = ({ asset }: Voice): string => names.get(asset?.url ?? '') ?? CLIP_FILE;

let last: Promise<void> = Promise.resolve();
/** Copies take their time, and the newest state has to be kept last. */
const inTurn = (act: () => Promise<void>): Promise<void> => {
  last = last.then(act);
  return last;
};

export const keepPost = (post: KeptPost): Promise<void> =>
  inTurn(async () => {
    const draft = post.draft && (await moved(post.draft, nameOf));
    const files = [draft?.picture ?? '', draft?.voice?.asset?.url ?? ''].filter(isLocal);
    await posts.keep({ ...post, draft, files });
  });

export const dropPost = (key: string): Promise<void> => inTurn(() => posts.drop(key));

/** What an earlier run of the app has left. */
export const leftPosts = async (): Promise<readonly KeptPost[]> =>
  Promise.all(
    (await posts.left()).map(async ({ draft, ...post }) => ({
      ...post,
      draft: draft && (await moved(draft, addressFor)),
    })),
  );
